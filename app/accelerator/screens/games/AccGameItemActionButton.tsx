/*
 * Chooses between two looks by what useAcceleration returns for the game. With an engine it is a
 * weak button around a running clock; without one it is a pill that starts the game, with a second
 * part for choosing a region where that is offered. Both looks pass their taps through one
 * throttle to accelerate, or accelerateElsewhere for the region part.
 */
import { useEffect, useState } from 'react'
import type { AccGameItemContent } from '#app/accelerator/engine/state/AccGameItemContent.ts'
import type { VpnService } from '#app/accelerator/engine/vpn/VpnService.ts'
import styles from '#app/accelerator/screens/games/AccGameItemActionButton.module.css'
import { accelerate, accelerateElsewhere } from '#app/accelerator/screens/games/accelerate.ts'
import { useAcceleration } from '#app/accelerator/screens/games/useAcceleration.ts'
import { formatElapsed } from '#app/arch/dates.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { BrimloButton } from '#app/ui/buttons/BrimloButton.tsx'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { accIcons } from '#app/ui/icons/icons.ts'
import { BrimloInkWell } from '#app/ui/ink/BrimloInkWell.tsx'
import { useThrottle } from '#app/ui/ink/useThrottle.ts'

/**
 * Accelerates a game. Where there are several regions it names the one in use and offers the others;
 * once the game is accelerated it shows for how long, and leads back to the running screen.
 */
export function AccGameItemActionButton(props: {
  content: AccGameItemContent
  isLarge?: boolean
  hideRegionSelector?: boolean
  /** With less room beside the clock. */
  compact?: boolean
}) {
  const { content, isLarge = false, hideRegionSelector, compact } = props
  const { title, regionName, hasMultipleRegions } = content
  const context = useViewContext()
  const throttle = useThrottle()
  // Undefined while another game or none is accelerated, and also until the engine's module has
  // loaded, so the pill is what shows first.
  const engine = useAcceleration(content.value)
  // Serves the clock as well, since accelerate leads to the running screen when the game is
  // accelerated already. It reports its own errors, so its promise can be dropped.
  const start = () => throttle(() => void accelerate(context, content))
  if (engine) {
    return (
      <div
        className={styles.action}
        data-large={isLarge || undefined}
        data-compact={compact || undefined}
      >
        <BrimloButton
          variant="weak"
          size={isLarge ? 's44' : 's32'}
          backgroundColor="rgb(from var(--colorTextPrimary) r g b / 0.08)"
          padding={compact ? '0 9px' : '0 16px'}
          aria-label={`正在加速${title}`}
          onPressed={start}
        >
          <Clock engine={engine} />
        </BrimloButton>
      </div>
    )
  }
  // Hiding the selector hides the region's name too: a game with several regions then reads 加速,
  // just like one with a single region.
  const offersRegions = hasMultipleRegions && !hideRegionSelector
  return (
    <div className={`${styles.action} ${styles.pill}`} data-large={isLarge || undefined}>
      <BrimloInkWell
        className={styles.start}
        aria-label={offersRegions ? `加速${title}，${regionName}` : `加速${title}`}
        onTap={start}
      >
        {offersRegions ? regionName : '加速'}
      </BrimloInkWell>
      {offersRegions && (
        <BrimloInkWell
          className={styles.regions}
          aria-label={`选择${title}的加速区域`}
          onTap={() => throttle(() => void accelerateElsewhere(context, content))}
        >
          <GlyphIcon icon={accIcons.dropMark} size={isLarge ? 16 : 14} />
        </BrimloInkWell>
      )}
    </div>
  )
}

/**
 * A component of its own, so that each tick redraws this span and not the whole button.
 */
function Clock({ engine }: { engine: VpnService }) {
  // Starts from the engine's present time, so the clock is right before the first tick arrives.
  // The effect hands back what listen returns as its cleanup.
  const [time, setTime] = useState(engine.timeSinceEstablished)
  useEffect(() => engine.timeSinceEstablishedStream.listen(setTime), [engine])
  return <span className={styles.clock}>{formatElapsed(time)}</span>
}
