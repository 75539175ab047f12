/*
 * Asks a test phone about itself through `platform`, and reads in `acts` what it could only write
 * down.
 */
import { expect, test } from 'vitest'
import { platform } from '#app/platform/platform.ts'
import { testPhone } from '#device/testPhone.ts'

test('a phone tells what it is', async () => {
  // `using` disposes of the phone when the test ends, even if an expectation fails.
  using _phone = testPhone({ provider: { domain: 'other.test' } })
  const { version, buildNumber } = await platform.info.package()
  expect(`${version}+${buildNumber}`).toMatch(/^\d+\.\d+\.\d+\+\d+$/)
  expect(await platform.info.provider()).toBe('other.test')
})

test('what a desktop can’t do is written down', async () => {
  using phone = testPhone()
  await platform.touch.vibrate([0, 40])
  await platform.screen.styleBars({ statusBarIconBrightness: 'dark' })
  await platform.notifications.openSettings()
  // In order of the calls; `record` puts `null` where no details are given.
  expect(phone.acts).toEqual([
    { what: 'touch.vibrate', details: [0, 40] },
    { what: 'screen.styleBars', details: { statusBarIconBrightness: 'dark' } },
    { what: 'notifications.openSettings', details: null },
  ])
})
