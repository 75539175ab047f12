import styles from '#app/ui/controls/BrimloSwitch.module.css'

/** Shows whether something is on. It takes no taps: the row around it does. */
export function BrimloSwitch(props: { value: boolean; size?: 'standard' | 'small' }) {
  const { value, size = 'standard' } = props
  return <span className={`${styles.track} ${styles[size]}`} data-on={value || undefined} />
}
