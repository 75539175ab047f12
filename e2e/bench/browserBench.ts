import { chromium, type Page } from 'playwright-core'
import { createServer } from 'vite'
import { launchOptions } from '#device/findBrowser.ts'

/** Opens an empty page in Chromium that can import the project's modules as they are. */
export async function withPage<T>(use: (page: Page) => Promise<T>): Promise<T> {
  const server = await createServer({ logLevel: 'error', server: { port: 0, hmr: false } })
  await server.listen()
  const browser = await chromium.launch(launchOptions())
  try {
    const page = await browser.newPage()
    await page.goto(`${server.resolvedUrls?.local[0]}e2e/bench/blank.html`)
    return await use(page)
  } finally {
    await browser.close()
    await server.close()
  }
}
