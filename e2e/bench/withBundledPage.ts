import { fileURLToPath } from 'node:url'
import { type CDPSession, chromium, type JSHandle, type Page } from 'playwright-core'
import { build, type Rolldown } from 'vite'
import { launchOptions } from '#device/findBrowser.ts'

interface BundledPage<Module> {
  readonly page: Page
  /** What the page's module exports. */
  readonly module: JSHandle<Module>
  readonly devtools: CDPSession
  /**
   * How long the page's main thread has worked, in milliseconds of processor time: other programs on
   * the machine take none of it.
   */
  worked(): Promise<number>
}

/**
 * Opens a page of this folder as users would get it, since React's checks for developers take time
 * too.
 */
export async function withBundledPage<Module, T>(
  file: string,
  use: (opened: BundledPage<Module>) => Promise<T>,
): Promise<T> {
  const outputs = await bundle(file)
  const browser = await chromium.launch(launchOptions())
  try {
    const page = await browser.newPage({ viewport: { width: 412, height: 915 } })
    for (const output of outputs) {
      if (output.type === 'chunk') await page.addScriptTag({ content: output.code })
      else await page.addStyleTag({ content: `${output.source}` })
    }
    const devtools = await page.context().newCDPSession(page)
    await devtools.send('Performance.enable', { timeDomain: 'threadTicks' })
    return await use({
      page,
      module: await page.evaluateHandle<Module>('page'),
      devtools,
      async worked() {
        const { metrics } = await devtools.send('Performance.getMetrics')
        return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? Number.NaN)
      },
    })
  } finally {
    await browser.close()
  }
}

async function bundle(file: string) {
  const entry = fileURLToPath(new URL(file, import.meta.url))
  const [result] = (await build({
    configFile: false,
    logLevel: 'error',
    define: { 'process.env.NODE_ENV': '"production"' },
    build: { write: false, lib: { entry, name: 'page', formats: ['iife'] } },
  })) as Rolldown.RolldownOutput[]
  return result?.output ?? []
}
