import { fileURLToPath } from 'node:url'
import type { Browser, Page } from 'playwright-core'
import { build, type Rolldown } from 'vite'

/**
 * Opens a page of this folder as users would get it, since React's checks for developers take time
 * too. What its module exports is there as `page`.
 */
export async function openBundledPage(browser: Browser, file: string): Promise<Page> {
  const page = await browser.newPage({ viewport: { width: 412, height: 915 } })
  const entry = fileURLToPath(new URL(file, import.meta.url))
  const [result] = (await build({
    configFile: false,
    logLevel: 'error',
    define: { 'process.env.NODE_ENV': '"production"' },
    build: { write: false, lib: { entry, name: 'page', formats: ['iife'] } },
  })) as Rolldown.RolldownOutput[]
  for (const output of result?.output ?? []) {
    if (output.type === 'chunk') await page.addScriptTag({ content: output.code })
    else await page.addStyleTag({ content: `${output.source}` })
  }
  return page
}
