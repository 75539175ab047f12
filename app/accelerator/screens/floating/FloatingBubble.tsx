/*
 * Draws the bubble of one game around a single number, reach: 0 while only the bubble shows, the
 * tail's width in pixels while the tail is out. A tap on the bubble raises it; the backdrop, the
 * way back, either button of the tail and the loss of isShown bring it down to 0. useDock says
 * where the container stands, and the stylesheet receives that place and the reach as --y and
 * --reach.
 */
import { type CSSProperties, useEffect, useRef, useState } from 'react'
import type { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import styles from '#app/accelerator/screens/floating/FloatingBubble.module.css'
import { useDock } from '#app/accelerator/screens/floating/useDock.ts'
import { openAccRunningScreen } from '#app/accelerator/screens/running/openAccRunningScreen.ts'
import { stopVpnService } from '#app/accelerator/screens/running/stopVpnService.ts'
import { placeholderString } from '#app/arch/converters.ts'
import { logger } from '#app/arch/logger.ts'
import { navigatorKey } from '#app/arch/stack/navigatorKey.ts'
import { mustNotBlank } from '#app/arch/texts.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { toastError } from '#app/http/toastError.ts'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { accIcons } from '#app/ui/icons/icons.ts'
import { BrimloImage } from '#app/ui/images/BrimloImage.tsx'
import { BrimloInkWell } from '#app/ui/ink/BrimloInkWell.tsx'
import { useThrottle } from '#app/ui/ink/useThrottle.ts'

/**
 * Docks at an edge of the screen. A tap draws out a tail with the game's name and a button to stop;
 * the next one leads to the running screen.
 */
export function FloatingBubble({ game, isShown }: { game: AccGameItem; isShown: boolean }) {
  const application = useViewContext()
  const throttle = useThrottle()
  const container = useRef<HTMLDivElement>(null)
  // Rendered even while collapsed, because the tap that draws it out reads its offsetWidth first.
  // A width of 0 would leave the bubble collapsed.
  const tail = useRef<HTMLDivElement>(null)
  /** How far it stands off its edge: as wide as the tail, or 0 while that is hidden. */
  const [reach, setReach] = useState(0)
  const isExpanded = reach > 0
  // Set during render, so a bubble that gets covered or loses its game comes back without its
  // tail. The check of isExpanded keeps this from repeating forever.
  if (isExpanded && !isShown) setReach(0)
  // A finger can carry the bubble only while the tail is in.
  const { edge, y, isDragged } = useDock(container, !isExpanded)

  // What onBack returns becomes the effect's cleanup, so the handler lasts only as long as the
  // tail is out.
  useEffect(() => {
    if (!isExpanded) return
    // The way back leads out of it before it leads anywhere else.
    return navigatorKey.currentState.top?.onBack(Number.POSITIVE_INFINITY, () => {
      setReach(0)
      return true
    })
  }, [isExpanded])

  // The taps don't wait for this promise, so a failure has to be logged and shown here.
  const open = async () => {
    setReach(0)
    try {
      await openAccRunningScreen(application)
    } catch (error) {
      logger.e('The bubble opened no running screen', error)
      toastError(error)
    }
  }
  // The tail goes in whatever the user answers. The bubble itself leaves only when the service
  // gives up its game and isShown turns false.
  const stop = () => {
    setReach(0)
    void stopVpnService(application)
  }

  const name = placeholderString(game.name)
  // A blank icon counts as none and appicon takes its place; with both blank the bubble has no
  // picture.
  const icon = mustNotBlank(game.icon) ?? mustNotBlank(game.appicon)
  return (
    <>
      <div
        className={styles.backdrop}
        data-open={isExpanded || undefined}
        aria-hidden="true"
        onClick={() => setReach(0)}
      />
      <div
        ref={container}
        className={styles.container}
        data-edge={edge}
        data-hidden={!isShown || undefined}
        data-dragged={isDragged || undefined}
        data-expanded={isExpanded || undefined}
        style={{ '--reach': `${reach}px`, '--y': y } as CSSProperties}
      >
        <BrimloInkWell
          className={styles.bubble}
          onTap={() => (isExpanded ? throttle(open) : setReach(tail.current?.offsetWidth ?? 0))}
          aria-label={isExpanded ? '打开加速页面' : '加速悬浮球'}
          aria-expanded={isExpanded}
        >
          {icon && <BrimloImage src={icon} width={56} height={56} borderRadius={12} fit="cover" />}
        </BrimloInkWell>
        <div ref={tail} className={styles.tail}>
          <BrimloInkWell className={styles.name} onTap={() => throttle(open)}>
            <span>{name}</span>
          </BrimloInkWell>
          <BrimloInkWell className={styles.stop} onTap={stop} aria-label="停止加速">
            <GlyphIcon icon={accIcons.close} size={12} />
          </BrimloInkWell>
        </div>
      </div>
    </>
  )
}
