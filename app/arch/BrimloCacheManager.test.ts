/*
 * Fetches files through the cache from a sandbox provider and looks at what then lies on the test
 * phone. Changed file times stand for the passing of days, and numbered answers tell one fetch
 * from the next.
 */
import { utimesSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { AppEvent } from '#app/arch/AppEvent.ts'
import { BrimloCacheManager } from '#app/arch/BrimloCacheManager.ts'
import { platform } from '#app/platform/platform.ts'
import type { Phone, Provider } from '#device/Phone.ts'
import { testPhone } from '#device/testPhone.ts'
import { PlainAnswer } from '#sandbox/answers.ts'
import { testSandbox } from '#sandbox/testSandbox.ts'

const day = 24 * 3600

function address({ domain }: Provider, path: string): string {
  return `https://img.${domain}${path}`
}

function setAge(phone: Phone, path: string, seconds: number): void {
  // `utimesSync` takes seconds, while `Date.now()` gives milliseconds.
  const time = Date.now() / 1000 - seconds
  utimesSync(join(phone.data, 'files', path), time, time)
}

test('fetches a file once, and again when it is old or the user has changed', async () => {
  await using sandbox = await testSandbox()
  using phone = testPhone({ provider: sandbox.provider })
  let version = 0
  const handle = () => new PlainAnswer(200, `picture ${++version}`)
  sandbox.answer('GET', '/cards/a.png', { open: true, handle })
  const url = address(sandbox.provider, '/cards/a.png?size=2')

  expect(await BrimloCacheManager.getFileFromCache(url)).toBeUndefined()
  const get = () => BrimloCacheManager.getSingleFile(url)
  // The second call comes while the first is under way and gets the same promise, so the provider
  // is asked once.
  const [path, same] = await Promise.all([get(), get()])
  // The ending is kept although a query follows it in the address.
  expect([path, same]).toEqual([await get(), expect.stringMatching(/\.png$/)])
  expect(await platform.files.readText(path)).toBe('picture 1')

  // One day past the limit of 30, the file is still there but counts as missing, so it is fetched
  // anew.
  setAge(phone, path, 31 * day)
  expect(await platform.files.readText(await get())).toBe('picture 2')

  // Logging out removes the whole folder, however fresh its files are.
  await BrimloCacheManager.onAppEvent(AppEvent.loggedOut)
  expect(await BrimloCacheManager.getFileFromCache(url)).toBeUndefined()
  expect(await platform.files.readText(await get())).toBe('picture 3')
})

test('an answer that is no success is no file', async () => {
  await using sandbox = await testSandbox()
  using _phone = testPhone({ provider: sandbox.provider })
  const lost = address(sandbox.provider, '/cards/lost.png')
  // The download goes to a name ending in ".new" and is renamed only on success, so a failed one
  // is not found afterwards.
  await expect(BrimloCacheManager.getSingleFile(lost)).rejects.toThrow('404')
  await expect(BrimloCacheManager.getSingleFile('')).rejects.toThrow()
  expect(await BrimloCacheManager.getFileFromCache(lost)).toBeUndefined()
})

test('keeps the 200 newest files', async () => {
  await using sandbox = await testSandbox()
  using phone = testPhone({ provider: sandbox.provider })
  const folder = '/cache/brimlo_cached_data'
  const names = Array.from({ length: 201 }, (_, index) => `${index}`)
  await Promise.all(names.map((name) => platform.files.writeText(`${folder}/${name}`, '')))
  // File "0" is a day old and each following one a second younger, which makes "0" and "1" the
  // oldest.
  for (const [index, name] of names.entries()) setAge(phone, `${folder}/${name}`, day - index)
  sandbox.answer('GET', '/a', { open: true, handle: () => new PlainAnswer(200, 'a') })

  await BrimloCacheManager.getSingleFile(address(sandbox.provider, '/a'))
  const left = (await platform.files.list(folder)).map(({ name }) => name)
  expect(left).toHaveLength(200)
  // With the new file there are 202. Sorted newest first it stands at 0, "200" at 1, "2" at 199
  // and "1" at 200, where removal begins.
  expect([left.includes('1'), left.includes('2')]).toEqual([false, true])
})
