/*
 * Follows the user agent from the fallback without a phone to the tags of test builds. The steps
 * build on each other: each setting stays in place for the expectations after it.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { BrimloKeyValues } from '#app/arch/BrimloKeyValues.ts'
import { getDefaultUserAgent } from '#app/arch/userAgent.ts'
import { startTestServices } from '#app/services/startTestServices.ts'
import { testPhone } from '#device/testPhone.ts'

afterEach(() => {
  vi.unstubAllEnvs()
})

test('names the browser, and in test builds who is to answer', async () => {
  // No phone tells the browser's name.
  expect(await getDefaultUserAgent()).toMatch(/^Mozilla.* {2}Mobile ApiDralen\/1\.0$/)
  using _phone = testPhone()
  await startTestServices()

  const { rylaiServiceTag, partRylaiServiceTag, partRylaiServiceTagPrefixList, webBranch } =
    BrimloKeyValues
  rylaiServiceTag.set('all')
  // Cuts off the browser's part up to the Safari token, which leaves the tags alone.
  const tags = async (path: string) =>
    (await getDefaultUserAgent(new URL(path, 'https://api.brimlo.test'))).replace(
      /.*Safari\S+ /,
      '',
    )
  expect(await tags('/')).toBe('ApiDralen/1.0')
  vi.stubEnv('VITE_FLAVOR', 'test')
  expect(await tags('/')).toBe('RylaiServiceTag/all')
  partRylaiServiceTag.set('part')
  // With no prefixes set, the part tag goes before the general one on every path.
  expect(await tags('/')).toBe('RylaiServiceTag/part')
  partRylaiServiceTagPrefixList.set(['/bbs'])
  webBranch.set('main')
  expect(await tags('/bbs/link')).toBe('RylaiServiceTag/part WebBranch/main')
  // "/" doesn't start with "/bbs", so the general tag is back, while the branch is named on both
  // paths.
  expect(await tags('/')).toBe('RylaiServiceTag/all WebBranch/main')
})
