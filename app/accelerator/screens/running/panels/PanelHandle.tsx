import styles from '#app/accelerator/screens/running/panels/PanelHandle.module.css'

/** A bar that bends downwards once the panel can be pulled down. */
export function PanelHandle({ opened }: { opened: boolean }) {
  return (
    <svg
      className={styles.handle}
      width="25"
      height="5"
      data-opened={opened || undefined}
      aria-hidden="true"
    >
      <path />
    </svg>
  )
}
