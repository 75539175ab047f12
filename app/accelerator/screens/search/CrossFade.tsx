import { type ReactNode, useEffect, useState } from 'react'
import styles from '#app/accelerator/screens/search/CrossFade.module.css'

interface Layer {
  /** Tells one view from another. */
  readonly name: string
  readonly children: ReactNode
}

/** Shows one view at a time; the one before it stays until it has faded away. */
export function CrossFade({ name, children }: Layer) {
  const [current, setCurrent] = useState<Layer>({ name, children })
  const [former, setFormer] = useState<Layer>()
  if (current.children !== children) setCurrent({ name, children })
  if (current.name !== name) setFormer(current)
  useEffect(() => {
    if (!former) return
    const timer = setTimeout(setFormer, 200)
    return () => clearTimeout(timer)
  }, [former])
  return [former, current].map(
    (layer) =>
      layer && (
        <div key={layer.name} className={styles.layer} inert={layer === former}>
          {layer.children}
        </div>
      ),
  )
}
