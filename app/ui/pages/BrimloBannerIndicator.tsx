import styles from '#app/ui/pages/BrimloBannerIndicator.module.css'

/** Marks over the pictures of a banner, white in every theme. */
export function BrimloBannerIndicator(props: { count: number; currentIndex: number }) {
  const { count, currentIndex } = props
  return (
    <div className={styles.marks}>
      {[...Array(count).keys()].map((mark) => (
        <i key={mark} data-current={mark === currentIndex || undefined} />
      ))}
    </div>
  )
}
