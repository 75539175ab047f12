/*
 * Starts the application twice, without and with the test flavour, and opens the gallery's address
 * in both: the usual build shows its list, the test build the controls.
 */
import { test, vi } from 'vitest'
import { startApplication } from './startApplication.ts'

test('a test build shows its controls, a usual one doesn’t', async () => {
  const open = async () => {
    const application = await startApplication()
    const { url } = application.started
    // The query has to stand before the `#`, or it would belong to the fragment.
    return { application, gallery: await application.open(url.replace('#', '?path=/gallery#')) }
  }
  const usual = await open()
  await usual.gallery.getByRole('listitem').first().waitFor()
  await usual.application[Symbol.asyncDispose]()

  // Set before the second start, which is the one that should see it.
  vi.stubEnv('VITE_FLAVOR', 'test')
  const { application, gallery } = await open()
  await gallery.getByRole('link', { name: '按钮' }).click()
  await gallery.getByRole('heading', { name: '尺寸' }).waitFor()
  await application[Symbol.asyncDispose]()
  vi.unstubAllEnvs()
})
