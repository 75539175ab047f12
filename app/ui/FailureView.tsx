import styles from '#app/ui/FailureView.module.css'

/** Says what went wrong in the middle of the room it is given, and offers a way on. */
export function FailureView(props: { text: string; action: string; onAction: () => void }) {
  return (
    <div className={styles.failure} role="alert">
      <p>{props.text}</p>
      <button type="button" onClick={props.onAction}>
        {props.action}
      </button>
    </div>
  )
}
