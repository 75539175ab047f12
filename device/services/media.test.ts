/*
 * Picks nothing, then two files, and reads back what the application was given.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { platform } from '#app/platform/platform.ts'
import { testPhone } from '#device/testPhone.ts'

test('the application gets copies of what the owner picks, in their order', async () => {
  using phone = testPhone()
  expect(await platform.media.pick({})).toEqual([])

  const folder = mkdtempSync(join(tmpdir(), 'gallery-'))
  // The second name begins with dots and must still come through whole.
  phone.owner.picks = ['b.jpg', '..a.png'].map((name) => join(folder, name))
  // Each file holds its own path, so the texts read back tell the copies apart.
  for (const path of phone.owner.picks) writeFileSync(path, path)
  const paths = await platform.media.pick({})
  // With the originals gone, the reading below can succeed only on copies.
  rmSync(folder, { recursive: true })
  expect(paths.map((path) => path.split('/').at(-1))).toEqual(['b.jpg', '..a.png'])
  const texts = await Promise.all(paths.map((path) => platform.files.readText(path)))
  expect(texts).toEqual(phone.owner.picks)
})
