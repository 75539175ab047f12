/*
 * Checks which addresses get a cookie back, and how cookies end, replace each other and are kept
 * in files. The table cases each save one cookie and then ask for it from several addresses. The
 * last test follows one folder through several jars, with a clock that it moves by hand, so its
 * steps depend on their order.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import { CookieJar } from '#app/http/CookieJar.ts'
import { platform } from '#app/platform/platform.ts'
import { testPhone } from '#device/testPhone.ts'

beforeEach(() => {
  initTestLogger()
})
// The last test replaces `Date`; without this the fake clock would stay for whatever runs next.
afterEach(() => {
  vi.useRealTimers()
})

/**
 * Writes the cookies in the order the jar gives them, so that comparisons check the order too; no
 * cookies give an empty text.
 */
async function sent(jar: CookieJar, address: string, options = {}): Promise<string> {
  const cookies = await jar.load(new URL(address), options)
  return cookies.map(({ name, value }) => `${name}=${value}`).join('; ')
}

/**
 * In the first case no path is given, so the folder of "/a/b" counts: "/a" covers "/a/c" but not
 * "/ab". No domain is given either, so "x.com" gets nothing.
 */
const cases: [cookie: string, from: string, goesTo: string[], notTo: string[]][] = [
  [
    'a=1',
    'https://a.x.com/a/b',
    ['https://a.x.com/a/c'],
    ['https://a.x.com/ab', 'https://x.com/a/c'],
  ],
  [
    'a=1; domain=.X.com',
    'https://api.x.com/deep/path',
    ['https://www.x.com/', 'https://x.com/', 'http://x.com/'],
    ['https://notx.com/', 'https://x.com.cn/'],
  ],
  ['a=1; Secure; Path=/', 'https://x.com/', ['https://x.com/'], ['http://x.com/']],
  ['a=1; Path=/a/', 'https://x.com/', ['https://x.com/a/b'], ['https://x.com/a']],
  ['a=1; Domain=y.com', 'https://x.com/', [], ['https://y.com/', 'https://x.com/']],
  ['a=1; Domain=b.x.com', 'https://x.com/', [], ['https://b.x.com/', 'https://x.com/']],
  ['a=1; Domain=com.cn', 'https://x.com.cn/', [], ['https://y.com.cn/', 'https://x.com.cn/']],
  ['a=1; Domain=com', 'https://x.com/', [], ['https://y.com/', 'https://x.com/']],
  ['a=1; Domain=0.0.1', 'http://127.0.0.1/', [], ['http://10.0.0.1/']],
  ['a=1; Max-Age=0', 'https://x.com/', [], ['https://x.com/']],
  ['a=1; Expires=Wed, 21 Oct 2015 07:28:00 GMT', 'https://x.com/', [], ['https://x.com/']],
]

test.each(cases)('%s of %s', async (cookie, from, goesTo, notTo) => {
  using _phone = testPhone()
  const jar = new CookieJar()
  await jar.save(new URL(from), [cookie])
  for (const address of goesTo) expect(await sent(jar, address), address).toBe('a=1')
  for (const address of notTo) expect(await sent(jar, address), address).toBe('')
})

test('cookies end, are replaced and outlive the process', async () => {
  // Only `Date` stands still; timers keep running for the asynchronous work. The extra 500 ms are
  // rounded away in the `_crt` mark below.
  vi.useFakeTimers({ toFake: ['Date'], now: 1_700_000_000_500 })
  using _phone = testPhone()
  const jar = new CookieJar()
  const page = new URL('https://a.x.com/')
  // `__proto__` is a legal cookie name and has to survive being a key in the stored JSON.
  await jar.save(page, ['old=1; Max-Age=60', 'lasting=a=b; Path=/sub', '__proto__=1; Domain=x.com'])
  // Same name, path and host as before, so it takes the place of the first `old`.
  await jar.save(page, ['old=2; Max-Age=60'])
  // A host named much like the jar's own files leaves neither a file nor an entry in the index.
  await jar.save(new URL('http://..index/'), ['a=1'])
  const folder = '/documents/.cookies/ie0/_ps1'
  const list = async () => (await platform.files.list(folder)).map(({ name }) => name)
  const read = async (name: string) =>
    JSON.parse(await platform.files.readText(`${folder}/${name}`))
  expect(await list()).toEqual(['.domains', '.index', 'a.x.com'])
  expect(await read('.index')).toEqual(['a.x.com'])
  expect((await read('a.x.com'))['/'].old).toBe('old=2; Max-Age=60;_crt=1700000000')

  const next = new CookieJar()
  // `old` was set at second 1700000000 for 60 seconds: it is still there at ...059 and gone at
  // ...060, as the end itself no longer counts as alive.
  vi.setSystemTime(1_700_000_059_000)
  // The host's own cookies come first, "/sub" before "/" as the longer path, then the one of the
  // whole domain.
  expect(await sent(next, 'https://a.x.com/', { allPaths: true })).toBe(
    'lasting=a=b; old=2; __proto__=1',
  )
  vi.setSystemTime(1_700_000_060_000)
  expect((await next.loadAll()).map(({ name }) => name)).toEqual(['lasting', '__proto__'])
  expect(await sent(next, 'https://a.x.com/')).toBe('__proto__=1')

  // A host file cut off in the middle costs only that host's cookies; those of domains are in
  // another file.
  await platform.files.writeText(`${folder}/a.x.com`, '{"/": {"old"')
  expect(await sent(new CookieJar(), 'https://a.x.com/sub')).toBe('__proto__=1')
  // Clearing a host also takes the domain cookies that it would get, here the one of "x.com".
  await next.clear('a.x.com')
  expect(await sent(next, 'https://a.x.com/sub')).toBe('')
  await next.clear()
  await expect(list()).rejects.toMatchObject({ code: 'not_found' })
})
