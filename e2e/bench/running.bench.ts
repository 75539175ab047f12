import type { Figure } from './run.ts'
import { withBundledPage } from './withBundledPage.ts'

type RunningPage = typeof import('./running.page.tsx')

/** Two minutes of samples. They come faster than one a second, but the chart has settled by then. */
const rounds = 4
const samples = 30
const framesASample = 22

/** The panels of the running screen while a game is accelerated. */
export function measure(): Promise<Figure[]> {
  return withBundledPage<RunningPage, Figure[]>('running.page.tsx', async (opened) => {
    const { page, module, devtools, worked } = opened
    const heap = async () => {
      await devtools.send('HeapProfiler.collectGarbage')
      return (await devtools.send('Runtime.getHeapUsage')).usedSize
    }

    await module.evaluate(({ show }) => show())
    const longest: number[] = []
    const heaps: number[] = []
    for (let round = 0; round < rounds; round++) {
      const work: number[] = []
      for (let sample = 0; sample < samples; sample++) {
        const second = round * samples + sample
        for (let frame = 0; frame < framesASample; frame++) {
          const before = await worked()
          if (frame === 0) await module.evaluate(({ tell }, second) => tell(second), second)
          await page.evaluate(() => new Promise(requestAnimationFrame))
          work.push((await worked()) - before)
        }
      }
      longest.push(Math.max(...work))
      heaps.push(await heap())
    }
    // A busy machine only adds to a round.
    const ratio = Math.min(...longest)
    // In the first round the browser still optimises the code, which takes memory too.
    const [first = Number.NaN, ...others] = heaps
    return [
      { name: 'The longest frame of a running acceleration, ms', ratio, limit: 17 },
      { name: 'Its heap after two minutes', ratio: Math.max(...others) / first, limit: 1.05 },
    ]
  })
}
