/*
 * Shows a card with two faces: the percentage of the start, and the game's icon as a button.
 * `connected` turns the card and decides which face can be used. The service supplies the
 * progress, says whether the game can be launched, and launches it.
 */
import { Pointer } from 'lucide'
import { useEffect, useState } from 'react'
import type { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import { VpnService } from '#app/accelerator/engine/vpn/VpnService.ts'
import styles from '#app/accelerator/screens/running/panels/GameAccStatus.module.css'
import { logger } from '#app/arch/logger.ts'
import { mustNotBlank } from '#app/arch/texts.ts'
import { useValue } from '#app/arch/useValue.ts'
import { toastError } from '#app/http/toastError.ts'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { BrimloImage } from '#app/ui/images/BrimloImage.tsx'
import { BrimloInkWell } from '#app/ui/ink/BrimloInkWell.tsx'
import { useThrottle } from '#app/ui/ink/useThrottle.ts'

const { instance: service } = VpnService

/** A card that shows how far the start has come, and turns over to the game once that runs. */
export function GameAccStatus({ game, connected }: { game: AccGameItem; connected: boolean }) {
  const progress = useValue(service.progress)
  // Both faces stay mounted, and `inert` keeps focus and taps off the one turned away. Progress is
  // a fraction: 0.426 is shown as 43%.
  return (
    <div className={styles.card} data-turned={connected || undefined}>
      <div className={styles.face} inert={connected}>
        <div className={styles.disc}>
          <div className={styles.percentage}>
            <strong>{Math.round(progress * 100)}</strong>%
          </div>
        </div>
      </div>
      <div className={`${styles.face} ${styles.back}`} inert={!connected}>
        <div className={styles.cycle} />
        <LaunchButton game={game} connected={connected} />
      </div>
    </div>
  )
}

/** The game's icon, which opens the game. */
function LaunchButton({ game, connected }: { game: AccGameItem; connected: boolean }) {
  const throttle = useThrottle()
  // Governs only the hint, which stays away until the service has answered.
  const [canLaunch, setCanLaunch] = useState(false)
  const [showTapHint, setShowTapHint] = useState(true)
  useEffect(() => {
    if (connected) void service.canLaunchApp().then(setCanLaunch)
  }, [connected])

  const launch = async () => {
    // Asked anew at each launch, as the answer from the time of connecting may no longer hold.
    if (!(await service.canLaunchApp())) return
    // Goes before the launch is tried, so the hint doesn't return after a failure; that is logged
    // and shown as a toast instead.
    setShowTapHint(false)
    try {
      await service.launchApp()
    } catch (error) {
      logger.e('The game didn’t open', error)
      toastError(error)
    }
  }
  // `icon` comes first, then `appicon`. With neither, the button remains, without a picture.
  const icon = mustNotBlank(game.icon) ?? mustNotBlank(game.appicon)
  return (
    <BrimloInkWell
      className={styles.launch}
      borderRadius={99}
      onTap={() => throttle(launch)}
      aria-label="点击启动游戏"
    >
      {icon && <BrimloImage src={icon} width={189} height={189} fit="cover" />}
      {canLaunch && showTapHint && (
        <span className={styles.hint}>
          <GlyphIcon icon={Pointer} size={16} />
          点击启动
        </span>
      )}
    </BrimloInkWell>
  )
}
