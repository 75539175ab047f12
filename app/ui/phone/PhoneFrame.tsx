import type { ReactNode } from 'react'
import styles from '#app/ui/phone/PhoneFrame.module.css'

/** The phone's screen: the whole window, or a phone's measure of a larger one. */
export function PhoneFrame({ children }: { children: ReactNode }) {
  return <div className={styles.phone}>{children}</div>
}
