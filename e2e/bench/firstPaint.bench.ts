/*
 * Builds an empty React page, serves it beside the application and loads both in the same browser.
 * What counts is the quotient of their medians, which depends less on the machine than
 * milliseconds would. The phone has to run first, because the empty page is served through it and
 * the browser's switches depend on its provider.
 */
import { rmSync } from 'node:fs'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { type Browser, chromium } from 'playwright-core'
import { build } from 'vite'
import { launchOptions } from '#device/findBrowser.ts'
import { browserSwitches } from '#device/openWindow.ts'
import { serveApplication } from '#device/serveApplication.ts'
import { startPhone } from '#device/startPhone.ts'
import { median } from './median.ts'
import { newPhone } from './newPhone.ts'
import type { Figure } from './run.ts'

/** The application's first page, before any answer of the provider, against an empty React page. */
export async function measure(): Promise<Figure[]> {
  const data = newPhone()
  const root = fileURLToPath(new URL('empty', import.meta.url))
  // Inside the phone's folder, so that removing that folder at the end takes the build along.
  const outDir = join(data, 'empty')
  await build({
    root,
    logLevel: 'error',
    build: { outDir, rolldownOptions: { input: join(root, 'app/index.html') } },
  })
  const started = await startPhone({ data })
  const empty = await serveApplication(started.phone, outDir)
  const browser = await chromium.launch({
    ...launchOptions(),
    args: browserSwitches(started.phone.provider),
  })
  try {
    const paints = { application: [] as number[], empty: [] as number[] }
    for (let round = 0; round < 15; round++) {
      // The two take turns, so that a machine that slows down burdens both. Of 15 times the median
      // is the eighth; 150 ms against 100 give 1.5, within the limit of 2.
      paints.empty.push(await firstPaint(browser, empty.url))
      paints.application.push(await firstPaint(browser, started.url))
    }
    const ratio = median(paints.application) / median(paints.empty)
    return [{ name: 'First paint against an empty React page', ratio, limit: 2 }]
  } finally {
    await browser.close()
    // Both servers are down before the folder that they use is removed.
    await Promise.all([empty.close(), started.close()])
    rmSync(data, { recursive: true, force: true })
  }
}

/** Milliseconds from the start of the navigation to the first content, with an empty cache. */
async function firstPaint(browser: Browser, url: string): Promise<number> {
  // `browser.newPage` opens a context of its own, which shares no cache with earlier rounds.
  const page = await browser.newPage()
  await page.goto(url)
  const time = await page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        // The paint has usually happened by the time `goto` returns; `buffered` delivers it all
        // the same. Entries of this type include other paints too, so the promise waits for the
        // one with this name.
        new PerformanceObserver((list) => {
          const paint = list.getEntriesByName('first-contentful-paint')[0]
          if (paint) resolve(paint.startTime)
        }).observe({ type: 'paint', buffered: true })
      }),
  )
  await page.close()
  return time
}
