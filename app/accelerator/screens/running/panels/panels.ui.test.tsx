/*
 * Tests the panels of the running screen in a browser: launching the game by its icon, the
 * figures, the drag and the axis of the chart. Most tests mount the panels through showPanels,
 * which lets them set the connected state by hand, so that figures and drag can be tested without
 * starting the service. The chart is mounted alone with its own stream.
 */
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import type { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import { GatewayStatistics } from '#app/accelerator/engine/records/workerMessages.ts'
import { accPreferences } from '#app/accelerator/engine/state/accPreferences.ts'
import { fetchDomainAndRoute } from '#app/accelerator/engine/vpn/fetchAccelerated.ts'
import { VpnService } from '#app/accelerator/engine/vpn/VpnService.ts'
import { AccRunningPanels } from '#app/accelerator/screens/running/panels/AccRunningPanels.tsx'
import { GatewayStatisticsChart } from '#app/accelerator/screens/running/panels/GatewayStatisticsChart.tsx'
import { SlidingPanel } from '#app/accelerator/screens/running/panels/SlidingPanel.ts'
import { showTestAccelerator } from '#app/accelerator/screens/showTestAccelerator.tsx'
import { EventStream } from '#app/arch/EventStream.ts'
import { useValue } from '#app/arch/useValue.ts'
import { ValueNotifier } from '#app/arch/ValueNotifier.ts'
import { dragTestFinger } from '#app/ui/gesture/dragTestFinger.ts'
import { showTestPage } from '#app/ui/showTestPage.tsx'
import type { OwnerView } from '#device/panel/OwnerPanel.ts'

const service = VpnService.instance

async function showPanels() {
  // Lives outside the component, so a test can change the props of mounted panels by setting a
  // value. While it is undefined, nothing is drawn.
  const shown = new ValueNotifier<{ game: AccGameItem; connected: boolean } | undefined>(undefined)
  const panel = new SlidingPanel()
  function Panels() {
    const state = useValue(shown)
    return state && <AccRunningPanels {...state} panel={panel} regionSelector="region" />
  }
  const app = await showTestAccelerator(<Panels />)
  const [game] = app.games
  if (!game) throw new Error('No games')
  const show = (connected: boolean) => {
    shown.value = { game, connected }
  }
  show(false)
  return { ...app, game, panel, show }
}

test('a tap on the icon of an accelerated game opens it', async () => {
  const { game, show, owner } = await showPanels()
  accPreferences.launchAppBeforeAcc.value = false
  const { accId, defaultRegionId } = game.accInfo ?? {}
  await service.start(await fetchDomainAndRoute(accId, defaultRegionId), game)
  await expect.poll(() => service.progress.value).toBe(1)
  show(true)

  const hint = page.getByText('点击启动')
  await expect.element(hint).toBeVisible()
  const icon = page.getByRole('button', { name: '点击启动游戏' })
  await icon.click()
  await expect.element(hint).not.toBeInTheDocument()
  await icon.click()
  const { acts } = (await owner('view')) as OwnerView
  // The owner keeps a record of what the application asked of the device. Two taps on the icon may
  // leave just one launch in it.
  expect(acts.filter(({ what }) => what === 'launcher.openPackage')).toHaveLength(1)
  await service.stop()
})

test('figures show only while there is a connection', async () => {
  const { show } = await showPanels()
  // RollingNumber is an image labelled with its whole number, so a name made of digits, with or
  // without a minus, picks out the figures in the order of the cards.
  const figures = () =>
    page
      .getByRole('img', { name: /^-?\d+$/ })
      .elements()
      .map((figure) => figure.ariaLabel)
  await expect.element(page.getByText('正在配置最优加速路线')).toBeVisible()
  expect(figures()).toEqual([])
  show(true)
  // No sample has come yet, so each card falls back to 0.
  await expect.poll(figures).toEqual(['0', '0', '0'])
  const sample = { overallEnhancement: -3, latestSecondHopPing: 120, latestSecondHopLoss: 4 }
  // Goes straight into the stream that the cards listen to; no session has to run for it.
  service.pingStatisticsStream.add(new GatewayStatistics(sample))
  await expect.poll(figures).toEqual(['-3', '120', '4'])
  show(false)
  await expect.poll(figures).toEqual([])
})

test('a finger draws the panel up and down', async () => {
  await page.viewport(412, 800)
  const { panel } = await showPanels()
  const ends: boolean[] = []
  panel.opened.listen(() => ends.push(panel.opened.value))
  const handle = page.getByRole('button', { name: '可视化检测' })
  const top = () => handle.element().getBoundingClientRect().top
  // The closed panel stands 232 pixels below its open place, so 677 here and 445 further down are
  // its two ends.
  await expect.poll(top).toBe(677)

  // The first 18 of the 118 pixels don't move the panel, which leaves a rise of 100, from 677 to
  // 577. That is 100 / 232, about 0.43 of the way and less than half, so letting go slides it back
  // down.
  const lift = await dragTestFinger({ x: 200, y: 750 }, 0, -118)
  expect(top()).toBe(577)
  await lift()
  await expect.poll(top).toBe(677)
  // 150 less 18 is 132 pixels, about 0.57 of the way, so this time it goes on to the open end.
  await (await dragTestFinger({ x: 200, y: 750 }, 0, -150))()
  await expect.poll(top).toBe(445)
  await handle.click()
  await expect.poll(top).toBe(677)
  // The first drag adds nothing, since the panel came back to the end it had reached last.
  expect(ends).toEqual([true, false])
})

test('the axis of the chart has room for what is leaving it', async () => {
  const samples = new EventStream<GatewayStatistics>()
  const ping = (latestSecondHopPing: number) => new GatewayStatistics({ latestSecondHopPing })
  const text = vi.spyOn(CanvasRenderingContext2D.prototype, 'fillText')
  // The oldest sample is the highest. 120 wants 144 and gets an axis to 150; the 50s alone want 60
  // and get exactly that.
  const initialSamples = [120, 50, 50, 50, 50, 50, 50, 50].map(ping)
  await showTestPage(<GatewayStatisticsChart samples={samples} initialSamples={initialSamples} />)
  const tops = () =>
    text.mock.calls.map(([label]) => label).filter((label) => ['150ms', '60ms'].includes(label))
  await expect.poll(tops).toContain('150ms')
  text.mockClear()
  samples.add(ping(50))
  // Read without waiting after the ninth sample: the 120 is then still sliding out of the window,
  // so the axis must keep its room. It may shrink to 60 only afterwards.
  expect(tops()).toEqual(['150ms'])
  await expect.poll(() => tops().at(-1)).toBe('60ms')
})
