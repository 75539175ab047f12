import { fileURLToPath } from 'node:url'
import { chromium } from 'playwright-core'
import { build, type Rolldown } from 'vite'
import { launchOptions } from '#device/findBrowser.ts'
import type { Figure } from './run.ts'

type ScrollPage = typeof import('./scroll.page.tsx')

const rounds = 5
/** Long enough for a new page of rows in each round. */
const frames = 100

/**
 * A feed of 10,000 rows that is read on and loads more. What counts is the processor time of the
 * page's main thread: other programs on the machine take none of it.
 */
export async function measure(): Promise<Figure[]> {
  const browser = await chromium.launch(launchOptions())
  try {
    const page = await browser.newPage({ viewport: { width: 412, height: 915 } })
    for (const file of await bundle()) {
      if (file.type === 'chunk') await page.addScriptTag({ content: file.code })
      else await page.addStyleTag({ content: `${file.source}` })
    }
    const devtools = await page.context().newCDPSession(page)
    await devtools.send('Performance.enable', { timeDomain: 'threadTicks' })
    const worked = async () => {
      const { metrics } = await devtools.send('Performance.getMetrics')
      return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN)
    }
    const feed = await page.evaluateHandle<ScrollPage>('scrollPage')
    await feed.evaluate(({ show }) => show())

    const longest: number[] = []
    const elements: number[] = []
    for (let round = 0; round < rounds; round++) {
      const work: number[] = []
      for (let frame = 0; frame < frames; frame++) {
        const before = await worked()
        elements.push(await feed.evaluate(({ readOn }) => readOn()))
        work.push((await worked()) - before)
      }
      longest.push(Math.max(...work))
    }
    // A busy machine only adds to a round.
    const ratio = Math.min(...longest)
    return [
      { name: 'The longest frame of a feed that scrolls, ms', ratio, limit: 17 },
      {
        name: 'Its elements, at the most against at the least',
        ratio: Math.max(...elements) / Math.min(...elements),
        limit: 2,
      },
    ]
  } finally {
    await browser.close()
  }
}

/** The page as users get it: React's checks for developers would count too. */
async function bundle() {
  const entry = fileURLToPath(new URL('scroll.page.tsx', import.meta.url))
  const [result] = (await build({
    configFile: false,
    logLevel: 'error',
    define: { 'process.env.NODE_ENV': '"production"' },
    build: { write: false, lib: { entry, name: 'scrollPage', formats: ['iife'] } },
  })) as Rolldown.RolldownOutput[]
  return result?.output ?? []
}
