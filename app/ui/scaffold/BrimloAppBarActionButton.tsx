import type { IconNode } from 'lucide'
import { useValue } from '#app/arch/useValue.ts'
import type { ValueListenable } from '#app/arch/ValueNotifier.ts'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { tapTarget } from '#app/ui/ink/tapTarget.ts'
import styles from '#app/ui/scaffold/BrimloAppBarActionButton.module.css'
import { BrimloRedDotBadge } from '#app/ui/status/BrimloRedDotBadge.tsx'

interface ActionButtonProps {
  icon?: IconNode
  /** Beside an icon only screen readers get to hear it. */
  text: string
  /** That of the bar's other buttons by default. */
  color?: string
  onTap: () => void
}

export function BrimloAppBarActionButton({ icon, text, color, onTap }: ActionButtonProps) {
  return (
    <div
      {...tapTarget(onTap, { 'aria-label': icon && text })}
      className={icon ? styles.icon : styles.text}
      style={{ color }}
    >
      {icon ? <GlyphIcon icon={icon} size={20} /> : text}
    </div>
  )
}

/** Wears a red dot while the notifier holds true. */
export function BrimloAppBarActionButtonWithDot(
  props: ActionButtonProps & { dotNotifier: ValueListenable<boolean> },
) {
  const { dotNotifier, ...button } = props
  return (
    <BrimloRedDotBadge showDot={useValue(dotNotifier)}>
      <BrimloAppBarActionButton {...button} />
    </BrimloRedDotBadge>
  )
}
