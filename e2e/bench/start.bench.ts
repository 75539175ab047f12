import { spawn } from 'node:child_process'
import { rmSync } from 'node:fs'
import { createInterface } from 'node:readline'
import { chromium } from 'playwright-core'
import { launchOptions } from '#device/findBrowser.ts'
import { median } from './median.ts'
import { newPhone } from './newPhone.ts'
import type { Figure } from './run.ts'

/** From the command to the games on screen, as a second start has it: built, with a phone. */
export async function measure(): Promise<Figure[]> {
  const data = newPhone()
  try {
    await start(data)
    const seconds: number[] = []
    for (let round = 0; round < 5; round++) seconds.push(await start(data))
    return [{ name: 'npm start to the first games, in seconds', ratio: median(seconds), limit: 3 }]
  } finally {
    rmSync(data, { recursive: true, force: true })
  }
}

async function start(data: string): Promise<number> {
  const begin = performance.now()
  const child = spawn('npm', ['start', '--', '--headless', '--data', data], {
    stdio: ['ignore', 'pipe', 'inherit'],
    detached: true,
  })
  const exit = new Promise((resolve) => child.once('exit', resolve))
  for await (const line of createInterface(child.stdout)) {
    const [url] = /http:\S+\/#\S+$/.exec(line) ?? []
    if (!url || url.includes('/panel/')) continue
    const browser = await chromium.launch(launchOptions())
    const page = await browser.newPage()
    await page.goto(url)
    await page.getByRole('listitem').first().waitFor()
    const time = (performance.now() - begin) / 1000
    await browser.close()
    // The whole group: npm doesn't hand a signal on.
    process.kill(-Number(child.pid), 'SIGTERM')
    await exit
    return time
  }
  throw new Error('The application didn’t start')
}
