import type { IconNode } from 'lucide'
import { useId } from 'react'
import styles from '#app/ui/controls/BrimloCheckBox.module.css'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { icons } from '#app/ui/icons/icons.ts'
import { ExpandTapWidget } from '#app/ui/ink/ExpandTapWidget.tsx'

/** An icon over a small text, in the middle of the bar's height; both tell whether it is checked. */
export function BrimloVerticalCheckBox(props: {
  value: boolean
  icon: IconNode
  label: string
  /** Of icon and text. */
  color?: string
  onPressed?: () => void
}) {
  const { value, icon, label, color, onPressed } = props
  const id = useId()
  return (
    <div className={styles.below} style={{ color }} data-checked={value || undefined}>
      <ExpandTapWidget
        role="checkbox"
        aria-checked={value}
        aria-labelledby={id}
        tapPadding={10}
        onTap={() => onPressed?.()}
      >
        <GlyphIcon icon={icon} size={20} />
      </ExpandTapWidget>
      <span id={id}>{label}</span>
    </div>
  )
}

/** Whether a game is followed, or lies on the wish list. */
export function BrimloFollowCheckBox(props: {
  value: boolean
  wishlist: boolean
  onPressed: () => void
}) {
  const { value, wishlist, onPressed } = props
  const [checked, unchecked] = wishlist ? ['已添加', '心愿单'] : ['已关注', '关注']
  return (
    <BrimloVerticalCheckBox
      value={value}
      icon={icons.follow}
      label={value ? checked : unchecked}
      color={value ? 'var(--gradientRed0)' : 'var(--colorTextPlaceholder)'}
      onPressed={onPressed}
    />
  )
}
