import type { Figure } from './run.ts'
import { withBundledPage } from './withBundledPage.ts'

type ScrollPage = typeof import('./scroll.page.tsx')

const rounds = 5
/** Long enough for a new page of rows in each round. */
const frames = 100

/** A feed of 10,000 rows that is read on and loads more. */
export function measure(): Promise<Figure[]> {
  return withBundledPage<ScrollPage, Figure[]>('scroll.page.tsx', async ({ module, worked }) => {
    await module.evaluate(({ show }) => show())
    const longest: number[] = []
    const elements: number[] = []
    for (let round = 0; round < rounds; round++) {
      const work: number[] = []
      for (let frame = 0; frame < frames; frame++) {
        const before = await worked()
        elements.push(await module.evaluate(({ readOn }) => readOn()))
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
  })
}
