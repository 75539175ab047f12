import { readdirSync, utimesSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { configDefaultLoggerIfNotReady, initLogger } from '#app/arch/initLogger.ts'
import { KeyValueStorage } from '#app/arch/KeyValueStorage.ts'
import { logger } from '#app/arch/logger.ts'
import { platform } from '#app/platform/platform.ts'
import { testPhone } from '#device/testPhone.ts'

const directory = '/cache/logs'
const latest = `${directory}/latest.log`
const options = { directory, printStack: false, collapse: false }

beforeEach(() => {
  vi.useFakeTimers({
    toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date'],
    now: new Date(2024, 2, 9, 7, 5, 1, 42),
  })
})

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

async function logged(): Promise<string[]> {
  if (!(await platform.files.stat(latest))) return []
  const lines = (await platform.files.readText(latest)).split('\n')
  expect(lines.pop()).toBe('')
  return lines.map((line) => line.replace(/^\[[^\]]*\] /, ''))
}

test('the store and then the log are opened, once', async () => {
  using _ = testPhone()
  expect(() => logger.i('too early')).toThrow(
    'You must call initLogger() before using [logger], or use initTestLogger() in test.',
  )
  await Promise.all([configDefaultLoggerIfNotReady(), configDefaultLoggerIfNotReady()])
  expect(KeyValueStorage.get.getObject('kvFreshInstall', 'bool')).toBe(true)
  logger.w('ready')
  expect(await logged()).toEqual(['[W]: ready'])
})

test('entries are written in batches, and at once from warnings up', async () => {
  using _ = testPhone()
  await initLogger(options)
  logger.i('a')
  vi.advanceTimersByTime(1999)
  expect(await logged()).toEqual([])
  logger.i('b')
  vi.advanceTimersByTime(1)
  expect(await logged()).toEqual(['[I]: a', '[I]: b'])
  logger.t('c')
  logger.w('d')
  expect((await logged()).slice(2)).toEqual(['[T]: c', '[W]: d'])
})

test('a closing page takes along what waits', async () => {
  using _ = testPhone()
  const page = new EventTarget()
  vi.stubGlobal('window', page)
  await initLogger(options)
  logger.i('last words')
  page.dispatchEvent(new Event('pagehide'))
  expect(await logged()).toEqual(['[I]: last words'])
})

test('a large file is moved aside, and the oldest of eleven goes', async () => {
  using phone = testPhone()
  await initLogger(options)
  const folder = join(phone.data, 'files', directory)
  const old = Array.from({ length: 10 }, (_, at) => `old-${at}.log`)
  for (const [at, name] of old.entries()) {
    writeFileSync(join(folder, name), '')
    utimesSync(join(folder, name), at, at)
  }
  writeFileSync(join(folder, 'latest.log'), 'x'.repeat(5 * 1024 * 1024 + 1))
  vi.advanceTimersByTime(60_000)
  await vi.waitFor(() => {
    const rotated = expect.stringMatching(/^2024-03-09-07-06-\d\d-\d{3}\.log$/)
    expect(readdirSync(folder).sort()).toEqual([rotated, ...old.slice(1)])
  })
  logger.w('new')
  expect(await logged()).toEqual(['[W]: new'])
})
