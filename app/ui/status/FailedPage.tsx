import type { ComponentProps } from 'react'
import { BrimloErrorStatus } from '#app/ui/status/BrimloErrorStatus.tsx'
import styles from '#app/ui/status/BrimloStatus.module.css'

/** The error view on a ground of its own, where a page failed as a whole. */
export function FailedPage(props: ComponentProps<typeof BrimloErrorStatus>) {
  return (
    <div className={styles.page}>
      <BrimloErrorStatus {...props} />
    </div>
  )
}
