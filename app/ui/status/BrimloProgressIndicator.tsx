import styles from '#app/ui/status/BrimloProgressIndicator.module.css'

/** A thin bar that fills from the left, as wide as the room it is given. */
export function BrimloProgressIndicator(props: {
  /** 0 to 1; anything else is taken for the nearest end, and what is no number for the whole. */
  value: number
  trackColor: string
  thumbColor: string
  height: number
  /** What is under way. */
  'aria-label'?: string
}) {
  const { value, trackColor, thumbColor, height } = props
  const part = Number.isNaN(value) ? 1 : Math.min(1, Math.max(0, value))
  return (
    <div
      className={styles.track}
      style={{ height, background: trackColor }}
      role="progressbar"
      aria-label={props['aria-label'] ?? '进度'}
      aria-valuenow={Math.round(part * 100)}
    >
      <div style={{ width: `${part * 100}%`, background: thumbColor }} />
    </div>
  )
}
