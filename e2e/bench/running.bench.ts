import { chromium } from 'playwright-core'
import { launchOptions } from '#device/findBrowser.ts'
import { openBundledPage } from './openBundledPage.ts'
import type { Figure } from './run.ts'

type RunningPage = typeof import('./running.page.tsx')

/** Two minutes of samples. They come faster than one a second, but the chart has settled by then. */
const samples = 120
const framesASample = 22
/** Until then the browser still optimises the code, which takes memory too. */
const warmUp = 30

/** The panels of the running screen while a game is accelerated. */
export async function measure(): Promise<Figure[]> {
  const browser = await chromium.launch(launchOptions())
  try {
    const page = await openBundledPage(browser, 'running.page.tsx')
    const devtools = await page.context().newCDPSession(page)
    await devtools.send('Performance.enable', { timeDomain: 'threadTicks' })
    const worked = async () => {
      const { metrics } = await devtools.send('Performance.getMetrics')
      return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN)
    }
    const heap = async () => {
      await devtools.send('HeapProfiler.collectGarbage')
      return (await devtools.send('Runtime.getHeapUsage')).usedSize
    }

    const panels = await page.evaluateHandle<RunningPage>('page')
    await panels.evaluate(({ show }) => show())
    let heapBefore = Number.NaN
    let longest = 0
    for (let sample = 0; sample < samples; sample++) {
      if (sample === warmUp) heapBefore = await heap()
      for (let frame = 0; frame < framesASample; frame++) {
        const before = await worked()
        if (frame === 0) await panels.evaluate(({ tell }, second) => tell(second), sample)
        await page.evaluate(() => new Promise(requestAnimationFrame))
        longest = Math.max(longest, (await worked()) - before)
      }
    }
    return [
      { name: 'The longest frame of a running acceleration, ms', ratio: longest, limit: 17 },
      { name: 'Its heap after two minutes', ratio: (await heap()) / heapBefore, limit: 1.03 },
    ]
  } finally {
    await browser.close()
  }
}
