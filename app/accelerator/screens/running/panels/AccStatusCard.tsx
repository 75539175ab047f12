/*
 * A card with an icon and a title above one rolling figure, its unit and a strip of arrows, all
 * drawn from props and without state of its own.
 */
import type { IconNode } from 'lucide'
import styles from '#app/accelerator/screens/running/panels/AccStatusCard.module.css'
import { RollingNumber } from '#app/accelerator/screens/running/panels/RollingNumber.tsx'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'

/** One figure of the line, beside arrows that run the way it should go. */
export function AccStatusCard(props: {
  title: string
  value: number
  unit: string
  icon: IconNode
  /** Less is better. */
  arrowFlipped?: boolean
  /**
   * Puts a dash in place of the number, the unit and the arrows together.
   */
  hideValue: boolean
}) {
  const { title, value, unit, icon, arrowFlipped, hideValue } = props
  // The arrows are four chevrons, 6 units apart in a height of 24, so a shift by 6 repeats the
  // pattern. They are hidden from screen readers.
  return (
    <div className={styles.card}>
      <div className={styles.title}>
        <GlyphIcon icon={icon} size={14} color="#c4c8cc" />
        {title}
      </div>
      <div className={styles.value}>
        {hideValue ? (
          '-'
        ) : (
          <>
            <RollingNumber value={value} />
            {unit}
            <span className={styles.arrows} data-flipped={arrowFlipped}>
              <svg width="9" height="24" aria-hidden="true">
                <path d="m1 5 3.5-3.5L8 5M1 11l3.5-3.5L8 11M1 17l3.5-3.5L8 17M1 23l3.5-3.5L8 23" />
              </svg>
            </span>
          </>
        )}
      </div>
    </div>
  )
}
