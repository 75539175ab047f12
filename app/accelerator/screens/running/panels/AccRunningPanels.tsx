/*
 * Lays out the body of the running screen from the game, the panel and the controls that the
 * screen hands in. One flag, `connected`, turns all of it from starting to running: the state text
 * changes, the progress bar gives way to the elapsed time, and the picture is shown. The progress
 * itself doesn't come through the props; StartProgress reads it from VpnService.
 */
import type { ReactNode } from 'react'
import type { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import { VpnService } from '#app/accelerator/engine/vpn/VpnService.ts'
import styles from '#app/accelerator/screens/running/panels/AccRunningPanels.module.css'
import { BlurredPicture } from '#app/accelerator/screens/running/panels/BlurredPicture.tsx'
import { ElapsedTime } from '#app/accelerator/screens/running/panels/ElapsedTime.tsx'
import { GameAccStatus } from '#app/accelerator/screens/running/panels/GameAccStatus.tsx'
import type { SlidingPanel } from '#app/accelerator/screens/running/panels/SlidingPanel.ts'
import { StatisticsPanel } from '#app/accelerator/screens/running/panels/StatisticsPanel.tsx'
import { mustNotBlank } from '#app/arch/texts.ts'
import { underTestHarness } from '#app/arch/underTestHarness.ts'
import { useValue } from '#app/arch/useValue.ts'
import { BrimloProgressIndicator } from '#app/ui/status/BrimloProgressIndicator.tsx'

/** The body of the running screen: the game and its state, and the statistics that slide over it. */
export function AccRunningPanels(props: {
  game: AccGameItem
  /** Whether the tunnel is up, as the screen sees it. */
  connected: boolean
  /**
   * Comes ready-made, so the layout needs to know nothing of how a region is chosen.
   */
  regionSelector: ReactNode
  /** Only for games that the translation ball supports. */
  translationSwitch?: ReactNode
  /**
   * Goes on untouched to StatisticsPanel.
   */
  panel: SlidingPanel
}) {
  const { game, connected, regionSelector, translationSwitch, panel } = props
  // With nothing usable here, the blurred picture is left out altogether.
  const picture = mustNotBlank(game.icon ?? game.videoThumb)
  // `|| undefined` removes a data attribute when its condition is false; React would write out
  // "false", which a selector for the bare attribute still matches. Time and progress both stay
  // mounted and only trade `data-hidden`.
  return (
    <div
      className={styles.panels}
      data-with-switch={!!translationSwitch || undefined}
      data-runs={!underTestHarness || undefined}
    >
      <div className={styles.body}>
        {picture && <BlurredPicture src={picture} shown={connected} />}
        <div className={styles.region}>{regionSelector}</div>
        <div className={styles.game}>
          <GameAccStatus game={game} connected={connected} />
          <p className={styles.state} role="status">
            {connected ? '正在加速' : '正在配置最优加速路线'}
          </p>
          <div className={styles.course}>
            <div className={styles.time} data-hidden={!connected || undefined}>
              <ElapsedTime connected={connected} />
            </div>
            <div className={styles.progress} data-hidden={connected || undefined}>
              <StartProgress />
            </div>
          </div>
        </div>
      </div>
      <StatisticsPanel panel={panel} connected={connected} translationSwitch={translationSwitch} />
    </div>
  )
}

/**
 * Subscribes by itself, so a step of the progress doesn't make AccRunningPanels render again.
 */
function StartProgress() {
  return (
    <BrimloProgressIndicator
      value={useValue(VpnService.instance.progress)}
      height={4}
      trackColor="rgb(51 51 51 / 0.6)"
      thumbColor="#c4c8cc"
      aria-label="启动进度"
    />
  )
}
