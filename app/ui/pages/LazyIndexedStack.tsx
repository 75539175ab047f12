import { type ReactNode, useState } from 'react'
import styles from '#app/ui/pages/LazyIndexedStack.module.css'
import { RestingPart } from '#app/ui/pages/RestingPart.tsx'

/** Shows one of several views. Each is made when it is first shown and keeps its state from then on. */
export function LazyIndexedStack(props: { index: number; children: readonly ReactNode[] }) {
  const { index, children } = props
  const [activated, setActivated] = useState([index])
  if (!activated.includes(index)) setActivated([...activated, index])
  return (
    <div className={styles.stack}>
      {activated.toSorted().map((child) => (
        <RestingPart key={child} className={styles.child} resting={child !== index}>
          {children[child]}
        </RestingPart>
      ))}
    </div>
  )
}
