/*
 * Puts the panels of a running acceleration on a page and feeds them made-up statistics. `show`
 * has to finish first: it renders the panels and waits until the sliding one is open. After that
 * each `tell` adds one sample to the streams of the shared `VpnService` instance, not to the
 * component's properties.
 */
import { createRoot } from 'react-dom/client'
import { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import { GatewayStatistics } from '#app/accelerator/engine/records/workerMessages.ts'
import { VpnService } from '#app/accelerator/engine/vpn/VpnService.ts'
import { AccRunningPanels } from '#app/accelerator/screens/running/panels/AccRunningPanels.tsx'
import { SlidingPanel } from '#app/accelerator/screens/running/panels/SlidingPanel.ts'
import { ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import { applicationContext } from '#app/arch/stack/applicationContext.ts'
import { ViewContextProvider } from '#app/arch/viewScopes.tsx'

const { pingStatisticsStream, timeSinceEstablishedStream } = VpnService.instance
const panel = new SlidingPanel()

/** Shows a running acceleration with its statistics drawn up. */
export async function show(): Promise<void> {
  const phone = document.body.appendChild(document.createElement('div'))
  phone.style.cssText = 'width: 412px; height: 850px; background: black'
  createRoot(phone).render(
    <ViewContextProvider context={applicationContext(new ProviderContainer())}>
      <AccRunningPanels
        game={new AccGameItem({ name: '狐火巡礼' })}
        connected
        regionSelector="亚洲"
        panel={panel}
      />
    </ViewContextProvider>,
  )
  panel.open()
  // `render` returns before React has drawn, and opening may take several frames, so the state is
  // looked at once a frame.
  while (!panel.opened.value) await new Promise(requestAnimationFrame)
}

/** What a second of the acceleration brings. */
export function tell(second: number): void {
  timeSinceEstablishedStream.add(second * 1000)
  // Computed from the second rather than by chance, so each run gets the same samples. The ping
  // stays within 30 to 119 and jumps about: seconds 0, 1, 2 and 3 give 30, 67, 104 and 51. The
  // loss stays below 12, the enhancement within 40 to 59.
  const sample = new GatewayStatistics({
    latestSecondHopPing: 30 + ((second * 37) % 90),
    latestSecondHopLoss: (second * 7) % 12,
    overallEnhancement: 40 + (second % 20),
  })
  pingStatisticsStream.add(sample)
}
