import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { icons } from '#app/ui/icons/icons.ts'
import styles from '#app/ui/status/BrimloStatus.module.css'

/** Stands in for a page or list that failed; a tap anywhere on it tries again. */
export function BrimloErrorStatus(props: { text?: string; onTap?: () => void }) {
  const { text = '有点小问题，点击刷新一下吧～', onTap } = props
  const View = onTap ? 'button' : 'div'
  return (
    <div role="alert" style={{ display: 'contents' }}>
      <View className={`${styles.status} ${styles.error}`} onClick={onTap} type={onTap && 'button'}>
        <GlyphIcon icon={icons.logo} size={50} />
        <span className={styles.text}>{text}</span>
      </View>
    </div>
  )
}
