/*
 * Times `npm start` until the first list item is on screen, and weighs the scripts loaded by then.
 * All starts share one data folder, which is removed at the end even if one fails. They run
 * strictly one after another, since each waits for the former npm process to exit.
 */
import { spawn } from 'node:child_process'
import { readFileSync, rmSync } from 'node:fs'
import { createInterface } from 'node:readline'
import { gzipSync } from 'node:zlib'
import { chromium } from 'playwright-core'
import { launchOptions } from '#device/findBrowser.ts'
import { median } from './median.ts'
import { newPhone } from './newPhone.ts'
import type { Figure } from './run.ts'

/** From the command to the games on screen, as a second start has it: built, with a phone. */
export async function measure(): Promise<Figure[]> {
  const data = newPhone()
  try {
    // This start isn't counted: it does the work that only a first one has, so the five that
    // follow are all later starts.
    await start(data)
    const seconds: number[] = []
    let kilobytes = 0
    for (let round = 0; round < 5; round++) {
      const started = await start(data)
      seconds.push(started.seconds)
      // Each round overwrites the size, so the last one's is reported, while the time is the
      // median of all five.
      kilobytes = started.kilobytes
    }
    return [
      { name: 'npm start to the first games, in seconds', ratio: median(seconds), limit: 3 },
      { name: 'JavaScript that came until then, compressed, in KB', ratio: kilobytes, limit: 250 },
    ]
  } finally {
    rmSync(data, { recursive: true, force: true })
  }
}

async function start(data: string): Promise<{ seconds: number; kilobytes: number }> {
  const begin = performance.now()
  const child = spawn('npm', ['start', '--', '--headless', '--data', data], {
    stdio: ['ignore', 'pipe', 'inherit'],
    detached: true,
  })
  // Listens from the beginning, so that an exit before the `await` below isn't missed.
  const exit = new Promise((resolve) => child.once('exit', resolve))
  for await (const line of createInterface(child.stdout)) {
    // Matches only an address with a fragment that ends the line. Other lines leave `url`
    // undefined and are passed over, as is the address of the panel.
    const [url] = /http:\S+\/#\S+$/.exec(line) ?? []
    if (!url || url.includes('/panel/')) continue
    const browser = await chromium.launch(launchOptions())
    const page = await browser.newPage()
    await page.goto(url)
    await page.getByRole('listitem').first().waitFor()
    // Includes the launch of the browser, since the clock has run from before the command.
    const seconds = (performance.now() - begin) / 1000
    const scripts = await page.evaluate(() =>
      performance
        .getEntriesByType('resource')
        .map(({ name }) => new URL(name).pathname)
        .filter((path) => path.endsWith('.js')),
    )
    // The served paths are looked up under `dist` in the working directory and compressed here, so
    // the size doesn't depend on how the server sent them. A kilobyte is 1,000 bytes.
    const sizes = scripts.map((path) => gzipSync(readFileSync(`dist${path}`)).length / 1000)
    await browser.close()
    // The whole group: npm doesn't hand a signal on.
    process.kill(-Number(child.pid), 'SIGTERM')
    await exit
    return { seconds, kilobytes: sizes.reduce((a, b) => a + b) }
  }
  // Reached when the output ends without a fitting address.
  throw new Error('The application didn’t start')
}
