/*
 * Draws the panel of figures on the running screen: a handle, three cards with the newest sample
 * and, below them, a chart of loss and latency. The SlidingPanel that the caller passes in holds
 * the position: usePanelSlide turns it into a transform and feeds a finger's drags back into it,
 * while a tap on the handle slides it to the other end. Cards and chart both draw on the
 * statistics stream and history of the one VpnService.
 */
import { type ReactNode, useRef } from 'react'
import { VpnService } from '#app/accelerator/engine/vpn/VpnService.ts'
import { AccStatusCard } from '#app/accelerator/screens/running/panels/AccStatusCard.tsx'
import { GatewayStatisticsChart } from '#app/accelerator/screens/running/panels/GatewayStatisticsChart.tsx'
import { PanelHandle } from '#app/accelerator/screens/running/panels/PanelHandle.tsx'
import type { SlidingPanel } from '#app/accelerator/screens/running/panels/SlidingPanel.ts'
import styles from '#app/accelerator/screens/running/panels/StatisticsPanel.module.css'
import { usePanelSlide } from '#app/accelerator/screens/running/panels/usePanelSlide.ts'
import { useSessionValue } from '#app/accelerator/screens/running/panels/useSessionValue.ts'
import { useValue } from '#app/arch/useValue.ts'
import { accIcons } from '#app/ui/icons/icons.ts'

const { instance: service } = VpnService

/** What the line is like now and, when it is drawn up, a chart of the last seconds. */
export function StatisticsPanel(props: {
  panel: SlidingPanel
  connected: boolean
  translationSwitch: ReactNode
}) {
  const { panel, connected, translationSwitch } = props
  // Changes at the ends of a slide, not on the way. A tap while the panel is still rising for the
  // first time therefore calls open() again instead of turning it back.
  const opened = useValue(panel.opened)
  const element = useRef<HTMLDivElement>(null)
  usePanelSlide(element, panel)
  return (
    <div ref={element} className={styles.panel}>
      <button
        type="button"
        className={styles.handle}
        onClick={() => (opened ? panel.close() : panel.open())}
        aria-label="可视化检测"
        aria-expanded={opened}
      >
        <PanelHandle opened={opened} />
      </button>
      <StatusCards connected={connected} />
      {translationSwitch && <div className={styles.switch}>{translationSwitch}</div>}
      <div className={styles.details}>
        <h2 className={styles.heading}>可视化检测</h2>
        <div className={styles.legend}>
          <span className={styles.loss}>丢包率</span>
          <span className={styles.ping}>线路延迟</span>
        </div>
        <div className={styles.chart}>
          <GatewayStatisticsChart
            samples={service.pingStatisticsStream}
            initialSamples={service.statisticsHistory}
          />
        </div>
      </div>
    </div>
  )
}

/**
 * Stands outside the component to keep one identity: useSessionValue has it among the dependencies
 * of its effect, and a new function on every render would subscribe again every time. An empty
 * history gives undefined, which the cards show as 0.
 */
const readSample = () => service.statisticsHistory.at(-1)

function StatusCards({ connected }: { connected: boolean }) {
  // Without a connection the last sample stays in the state, so the cards need hideValue as well
  // to keep an old figure from showing.
  const sample = useSessionValue(connected, service.pingStatisticsStream, readSample)
  return (
    <div className={styles.cards}>
      <AccStatusCard
        title="综合提速"
        value={sample?.overallEnhancement ?? 0}
        unit="%"
        icon={accIcons.speedUp}
        hideValue={!connected}
      />
      <AccStatusCard
        title="线路延迟"
        value={sample?.latestSecondHopPing ?? 0}
        unit="ms"
        icon={accIcons.latency}
        arrowFlipped
        hideValue={!connected}
      />
      <AccStatusCard
        title="丢包率"
        value={sample?.latestSecondHopLoss ?? 0}
        unit="%"
        icon={accIcons.packetLoss}
        arrowFlipped
        hideValue={!connected}
      />
    </div>
  )
}
