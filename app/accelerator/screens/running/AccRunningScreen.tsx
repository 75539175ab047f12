/*
 * Puts together the screen of one acceleration: a title bar, the panels with region selector and
 * translation switch, and a bar that stops it. The service is shared by the whole application, so
 * the screen only watches it and can be closed without touching it. One sliding panel object links
 * the panels and the region selector.
 */
import { useCallback, useSyncExternalStore } from 'react'
import type { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import { VpnService } from '#app/accelerator/engine/vpn/VpnService.ts'
import styles from '#app/accelerator/screens/running/AccRunningScreen.module.css'
import { AccRunningPanels } from '#app/accelerator/screens/running/panels/AccRunningPanels.tsx'
import { SlidingPanel } from '#app/accelerator/screens/running/panels/SlidingPanel.ts'
import { RegionSelector } from '#app/accelerator/screens/running/RegionSelector.tsx'
import { RunningSheet } from '#app/accelerator/screens/running/RunningSheet.tsx'
import { stopVpnService } from '#app/accelerator/screens/running/stopVpnService.ts'
import { TranslationBallSwitch } from '#app/accelerator/screens/running/TranslationBallSwitch.tsx'
import { placeholderString } from '#app/arch/converters.ts'
import { notBlankStr } from '#app/arch/texts.ts'
import { useOwned } from '#app/arch/useOwned.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { accIcons } from '#app/ui/icons/icons.ts'
import { BrimloInkWell } from '#app/ui/ink/BrimloInkWell.tsx'
import { useThrottle } from '#app/ui/ink/useThrottle.ts'
import { BaseBrimloAppBar } from '#app/ui/scaffold/BaseBrimloAppBar.tsx'
import { BrimloScaffold } from '#app/ui/scaffold/BrimloScaffold.tsx'

/** A game's acceleration while it starts and while it runs. */
export function AccRunningScreen(props: { game: AccGameItem; regionId: string | undefined }) {
  const { game, regionId } = props
  // Used for the sheet's label as well as the heading, so both agree when the game has no name.
  const name = placeholderString(game.name)
  // Owned here because two children work on it: the panels show it, and the region selector closes
  // it before a move.
  const panel = useOwned(() => new SlidingPanel())
  // The switch appears only for a game that names languages to translate. useConnected() is a hook
  // though it stands among the props, so it must stay where each render reaches it.
  return (
    <RunningSheet label={`加速${name}`}>
      <BrimloScaffold
        backgroundColor="black"
        extendBodyBehindAppBar
        appBar={
          <BaseBrimloAppBar
            backgroundColor="transparent"
            centerTitle
            leading={<CloseButton />}
            head={<h1 className={styles.title}>{name}</h1>}
          />
        }
        bottomBar={<StopBar />}
      >
        <AccRunningPanels
          game={game}
          connected={useConnected()}
          panel={panel}
          regionSelector={<RegionSelector game={game} openedWith={regionId} panel={panel} />}
          translationSwitch={
            notBlankStr(game.supportTranslateLanguage) && <TranslationBallSwitch game={game} />
          }
        />
      </BrimloScaffold>
    </RunningSheet>
  )
}

/** Whether the tunnel is up. Every sample of the statistics can change that. */
function useConnected(): boolean {
  const { progress, pingStatisticsStream } = VpnService.instance
  // Kept stable on purpose: React subscribes anew whenever it gets another function, which would
  // otherwise happen at each render.
  const listen = useCallback(
    (listener: () => void) => {
      // Both sources are needed, as progress alone would miss a change that comes with a sample.
      // The returned function ends both.
      const stops = [progress.listen(listener), pingStatisticsStream.listen(listener)]
      return () => {
        for (const stop of stops) stop()
      }
    },
    [progress, pingStatisticsStream],
  )
  // The snapshot is a plain boolean, so a sample that leaves it as it was causes no new render.
  return useSyncExternalStore(listen, () => VpnService.instance.connected)
}

/**
 * Asks only the screen to close; ending the acceleration is left to the bar below.
 */
function CloseButton() {
  const screen = useViewContext()
  return (
    <BrimloInkWell className={styles.close} onTap={() => screen.close()} aria-label="收起">
      <GlyphIcon icon={accIcons.minimize} size={20} />
    </BrimloInkWell>
  )
}

function StopBar() {
  const context = useViewContext()
  // Holds back quick repeated taps. The promise of the stop is dropped, so the throttle can't wait
  // for it.
  const throttle = useThrottle()
  return (
    <div className={styles.bottomBar}>
      <BrimloInkWell
        className={styles.stop}
        onTap={() => throttle(() => void stopVpnService(context))}
      >
        停止加速
      </BrimloInkWell>
    </div>
  )
}
