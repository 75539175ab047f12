/*
 * Checks preferences across two phones on one data folder: the first writes and ends, normally or
 * killed, and the second reads what was kept. The killed phones are child processes that run
 * `writer`; their printed numbers tell how far they surely came.
 */
import { spawn } from 'node:child_process'
import { mkdtempSync, readdirSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { createInterface } from 'node:readline'
import { expect, test } from 'vitest'
import type { Preference } from '#app/platform/contract/storage.ts'
import { platform } from '#app/platform/platform.ts'
import { testPhone } from '#device/testPhone.ts'
import { removeDrafts } from '#device/writeWhole.ts'

const scratch = () => mkdtempSync(join(tmpdir(), 'preferences-'))

test('preferences keep their kinds and outlive the phone', async () => {
  const data = scratch()
  // `whole` and `real` hold the same number, so only the kind tells them apart. The brackets make
  // `__proto__` a key like others; without them it would set the object's prototype.
  const stored: Record<string, Preference> = {
    whole: ['int', 1],
    real: ['real', 1],
    list: ['texts', ['a', '中']],
    ['__proto__']: ['text', 'plain'],
  }
  // The block ends the first phone before the second opens the folder.
  {
    using _phone = testPhone({ data })
    // Not awaited, so the removal follows at once. `gone` must stay away, which also checks that
    // the writes keep their order.
    void platform.preferences.write({ ...stored, gone: ['bool', true] })
    await platform.preferences.write({ gone: null })
  }
  using _phone = testPhone({ data })
  expect(Object.entries(await platform.preferences.load())).toEqual(Object.entries(stored))
  rmSync(data, { recursive: true })
})

/** Writes 1, 2, 3 … into two long preferences at once and prints each when it is kept. */
const writer = `
  import { platform } from '#app/platform/platform.ts'
  import { testPhone } from '#device/testPhone.ts'

  testPhone({ data: process.argv[1] })
  for (let number = 1; ; number++) {
    const value = ['texts', Array(2000).fill(String(number))]
    await platform.preferences.write({ a: value, b: value })
    console.log(number)
  }
`

test('a phone killed while it writes keeps the old or the new values, whole', {
  timeout: 60_000,
}, async () => {
  // A thousand writes in all, each phone killed somewhere in its 200.
  const phones = Array.from({ length: 5 }, async () => {
    const data = scratch()
    const args = ['--import', 'tsx', '--input-type=module', '--eval', writer, data]
    const child = spawn(process.execPath, args, { stdio: ['ignore', 'pipe', 'inherit'] })
    const last = Math.ceil(Math.random() * 200)
    let kept = 0
    for await (const line of createInterface(child.stdout)) {
      kept = Number(line)
      // The delay of up to 3 ms lets the kill fall at different points of the writes that follow.
      // Numbers printed until then still raise `kept`.
      if (kept === last) setTimeout(() => child.kill('SIGKILL'), Math.random() * 3)
    }
    return { data, kept }
  })
  for (const { data, kept } of await Promise.all(phones)) {
    using _phone = testPhone({ data })
    const { a, b } = await platform.preferences.load()
    // The kill can fall after a write was kept but before its number was printed. With `kept` at
    // 57, 2000 times "57" or 2000 times "58" is right, and a mixture matches neither.
    const whole = [kept, kept + 1].map((number) => ['texts', Array(2000).fill(String(number))])
    expect(whole).toContainEqual(a)
    // Both were written in one call, so they must come from the same write.
    expect(b).toEqual(a)
    await removeDrafts(data, Date.now())
    expect(readdirSync(data).sort()).toEqual(['files', 'preferences.json'])
    rmSync(data, { recursive: true })
  }
})
