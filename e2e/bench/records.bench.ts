/*
 * Has a browser page time two of the program's readers against `JSON.parse` and gives each ratio
 * its limit.
 */
import { withPage } from './browserBench.ts'
import type { Figure } from './run.ts'

export function measure(): Promise<Figure[]> {
  return withPage((page) =>
    page.evaluate(async () => {
      // The cast hides the path from TypeScript, which can't resolve it; the page's server answers
      // it.
      const module: typeof import('./records.page.ts') = await import(
        '/e2e/bench/records.page.ts' as string
      )
      return [
        {
          name: 'Reading 2,000 records against JSON.parse',
          ratio: module.recordsRatio(),
          limit: 2,
        },
        {
          name: 'Reading a view of 300 nodes against JSON.parse',
          ratio: module.viewRatio(),
          limit: 3,
        },
      ]
    }),
  )
}
