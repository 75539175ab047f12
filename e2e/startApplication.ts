import { mkdirSync, mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { type Browser, chromium, type Page } from 'playwright-core'
import { launchOptions } from '#device/findBrowser.ts'
import { browserSwitches } from '#device/openWindow.ts'
import { type StartedPhone, type StartOptions, startPhone } from '#device/startPhone.ts'

export interface Application extends AsyncDisposable {
  readonly started: StartedPhone
  readonly page: Page
  /** Opens another address in a window of its own. */
  open(url: string): Promise<Page>
  /** Takes pictures of the page, light and dark, into `out/e2e`. */
  picture(name: string): Promise<void>
}

/**
 * Starts everything as `npm start` does, on an empty phone, and opens it in Chromium. The user agrees
 * to the policies at once, unless the test wants to.
 */
export async function startApplication({
  agree = true,
  ...options
}: Partial<StartOptions> & { readonly agree?: boolean } = {}): Promise<Application> {
  const data = mkdtempSync(join(tmpdir(), 'phone-'))
  const started = await startPhone({ data, ...options })
  const browser = await chromium.launch({
    ...launchOptions(),
    args: browserSwitches(started.phone.provider),
  })
  const open = (url: string) => openPage(browser, url)
  const page = await open(started.url)
  // A phone that holds a login was asked before.
  if (agree && options.signedOut)
    await page.getByRole('button', { name: '同意', exact: true }).click()
  return {
    started,
    page,
    open,
    async picture(name) {
      mkdirSync('out/e2e', { recursive: true })
      for (const colorScheme of ['light', 'dark'] as const) {
        await page.emulateMedia({ colorScheme })
        await page.evaluate(settle)
        await page.screenshot({ path: `out/e2e/${name}-${colorScheme}.png` })
      }
    },
    async [Symbol.asyncDispose]() {
      await browser.close()
      await started.close()
      rmSync(data, { recursive: true, force: true })
    },
  }
}

/** Runs in the page: waits for the pictures in sight and for animations that end. */
async function settle(): Promise<void> {
  // By the next frame the page has turned light or dark, or has begun to.
  await new Promise(requestAnimationFrame)
  // Others may never load: a list may have drawn them ahead.
  const seen = await new Promise<HTMLImageElement[]>((resolve) => {
    const observer = new IntersectionObserver((images) => {
      observer.disconnect()
      resolve(
        images.flatMap(({ isIntersecting, target }) =>
          isIntersecting && target instanceof HTMLImageElement ? target : [],
        ),
      )
    })
    observer.observe(document.body)
    for (const image of document.images) observer.observe(image)
  })
  const moving = document
    .getAnimations()
    .filter(({ effect }) => effect?.getComputedTiming().endTime !== Number.POSITIVE_INFINITY)
  await Promise.allSettled([
    ...seen.map((image) => image.decode()),
    ...moving.map((animation) => animation.finished),
  ])
}

async function openPage(browser: Browser, url: string): Promise<Page> {
  const page = await browser.newPage({
    viewport: { width: 412, height: 915 },
    deviceScaleFactor: 2,
    locale: 'zh-CN',
  })
  await page.goto(url)
  return page
}
