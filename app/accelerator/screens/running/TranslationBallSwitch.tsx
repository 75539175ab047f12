/*
 * Keeps a switch in step with the translation ball, which lives outside this page. Taps go through
 * turn, which starts or stops the ball; two listeners cover what happens elsewhere, the tunnel
 * coming up and the user returning to the application. The state belongs to this component, and no
 * change of it is written to the preferences.
 */
import { useEffect, useState } from 'react'
import type { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import { accPreferences } from '#app/accelerator/engine/state/accPreferences.ts'
import { AndroidTranslationBallManager } from '#app/accelerator/engine/translation/AndroidTranslationBallManager.ts'
import { VpnService } from '#app/accelerator/engine/vpn/VpnService.ts'
import styles from '#app/accelerator/screens/running/TranslationBallSwitch.module.css'
import {
  AppEvent,
  registerAppEventObserver,
  unregisterAppEventObserver,
} from '#app/arch/AppEvent.ts'
import { logger } from '#app/arch/logger.ts'
import { useLatest } from '#app/arch/useLatest.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { toastError } from '#app/http/toastError.ts'
import { BrimloSwitch } from '#app/ui/controls/BrimloSwitch.tsx'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { accIcons } from '#app/ui/icons/icons.ts'
import { BrimloInkWell } from '#app/ui/ink/BrimloInkWell.tsx'
import { useThrottle } from '#app/ui/ink/useThrottle.ts'

/** Whether the phone draws its translation ball over this game: for one acceleration, never stored. */
export function TranslationBallSwitch({ game }: { game: AccGameItem }) {
  const context = useViewContext()
  const throttle = useThrottle()
  const { progress, events } = VpnService.instance
  // The preference is for a tunnel that is still to come; later the ball itself tells.
  const [enabled, setEnabled] = useState(
    () => progress.value < 1 && accPreferences.defaultEnableTranslationBall.value,
  )

  const turn = async (on: boolean) => {
    // Shown before the ball has answered. If starting or stopping fails, the catch below leaves
    // the switch off.
    setEnabled(on)
    try {
      if (on) {
        // At once, because the engine launches the game unless the ball is on its way.
        const translated = {
          accId: game.accInfo?.accId,
          currentPackages: game.accApks,
          supportTranslateLanguage: game.supportTranslateLanguage ?? '',
        }
        // Needs the view context besides the game, while stopping needs neither.
        await AndroidTranslationBallManager.start(translated, context)
      } else await AndroidTranslationBallManager.stop()
    } catch (error) {
      logger.e('The translation ball failed', error)
      toastError(error)
      setEnabled(false)
    }
  }

  // The listeners below outlive many renders. Through this they read the current state and the
  // current turn without being registered again each time.
  const latest = useLatest({ enabled, turn })
  useEffect(() => {
    const observer = {
      /** The ball has a button of its own that closes it. */
      async onAppEvent(event: AppEvent) {
        if (event !== AppEvent.appResumed) return
        // Example: the user closes the ball by its own button while the switch is on. On return
        // this yields false, which differs from true, so turn(false) runs and the switch goes off.
        const isShowing = await AndroidTranslationBallManager.isShowing()
        if (isShowing !== latest.current.enabled) void latest.current.turn(isShowing)
      },
    }
    registerAppEventObserver(observer)
    // With the tunnel already up the switch began as off, so the ball is asked. Only the state is
    // set, as nothing has to be started or stopped.
    if (progress.value === 1) void AndroidTranslationBallManager.isShowing().then(setEnabled)
    const unlisten = events.listen((event) => {
      // A preference that was on from the beginning has started nothing yet; this does. If the
      // user switched it on earlier, start is called a second time here.
      if (event === 'VpnServiceEstablished' && latest.current.enabled) {
        void latest.current.turn(true)
      }
    })
    // Both must go with the component, or a switch no longer on the screen would go on steering
    // the ball.
    return () => {
      unregisterAppEventObserver(observer)
      unlisten()
    }
  }, [latest, progress, events])

  // The whole row is the control and bears the role and the tap; the inner switch only gets the
  // value to draw.
  return (
    <BrimloInkWell
      className={styles.row}
      role="switch"
      aria-checked={enabled}
      onTap={() => throttle(() => void turn(!enabled))}
    >
      <GlyphIcon icon={accIcons.translate} size={16} />
      <span className={styles.label}>翻译球</span>
      <BrimloSwitch value={enabled} />
    </BrimloInkWell>
  )
}
