/*
 * Lets the desktop's clipboard reject the write and expects the phone's to hold the text all the
 * same, because copyText swallows the browser's refusal.
 */
import { expect, test, vi } from 'vitest'
import { connectTestPhone } from '#app/platform/connectTestPhone.ts'
import { platform } from '#app/platform/platform.ts'
import { copyText } from '#app/ui/copyText.ts'

test('a text reaches the phone and the desktop, which may refuse it', async () => {
  await connectTestPhone()
  const desktop = vi.spyOn(navigator.clipboard, 'writeText').mockRejectedValue(new Error('no'))
  await copyText('#1234')
  expect(desktop).toHaveBeenCalledWith('#1234')
  expect(await platform.clipboard.getText()).toBe('#1234')
})
