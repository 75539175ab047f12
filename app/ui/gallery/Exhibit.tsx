import type { ReactNode } from 'react'
import styles from '#app/ui/gallery/Exhibit.module.css'

/** What belongs together on a page of the gallery, under its name: one below the other, or in rows. */
export function Exhibit(props: { title: string; inRows?: boolean; children: ReactNode }) {
  const { title, inRows, children } = props
  return (
    <section className={styles.exhibit}>
      <h2>{title}</h2>
      {inRows ? <div className={styles.row}>{children}</div> : children}
    </section>
  )
}

/** One of several, with what tells it from the others below it. */
export function Specimen({ label, children }: { label: ReactNode; children: ReactNode }) {
  return (
    <div className={styles.specimen}>
      {children}
      <span>{label}</span>
    </div>
  )
}

/** A piece of a phone's screen, for what needs a page of its own. */
export function Screen({ height, children }: { height: number; children: ReactNode }) {
  return (
    <div className={styles.screen} style={{ height }}>
      {children}
    </div>
  )
}
