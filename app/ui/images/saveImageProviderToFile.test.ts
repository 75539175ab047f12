/*
 * Saves pictures from bytes, from a file and from the network on a test phone, then checks the
 * name and content of what was written. The network case runs against a sandbox that serves the
 * images.
 */
import { expect, test } from 'vitest'
import { platform } from '#app/platform/platform.ts'
import { saveImageProviderToFile } from '#app/ui/images/saveImageProviderToFile.ts'
import { testPhone } from '#device/testPhone.ts'
import { testSandbox } from '#sandbox/testSandbox.ts'

/**
 * Brings each start to at least 12 bytes; anything shorter is named `.png` before its first bytes
 * are compared.
 */
const padding = '\0'.repeat(12)

test.each([
  ['\x89PNG', '.png'],
  ['\xff\xd8\xff', '.jpg'],
  ['GIF89a', '.gif'],
  ['RIFF\n\n\n\nWEBP', '.webp'],
  ['BM', '.png'],
])('bytes that begin with %j are saved as %s', async (start, extension) => {
  using _phone = testPhone()
  const bytes = Uint8Array.from(start + padding, (letter) => letter.charCodeAt(0))
  const path = await saveImageProviderToFile({ bytes })
  expect(path).toMatch(new RegExp(`^/temporary/image_\\d+_\\d+\\${extension}$`))
  expect(await platform.files.readBytes(path)).toEqual(bytes)
})

// The folder `a.b` has a dot as well, but only the ending of the last part counts, in its own
// case.
test('a file is copied under a new name each time', async () => {
  using _phone = testPhone()
  await platform.files.writeText('/documents/a.b/photo.JPG', 'photo')
  const save = () => saveImageProviderToFile({ file: '/documents/a.b/photo.JPG' })
  // Both calls may fall into the same millisecond, where only the counter tells their names apart.
  const [first, second] = await Promise.all([save(), save()])
  expect(first).toMatch(/\.JPG$/)
  expect(first).not.toBe(second)
  expect(await platform.files.readText(second)).toBe('photo')
})

test('a picture of the network comes from its backup address, or fails and leaves nothing', async () => {
  await using sandbox = await testSandbox()
  using _phone = testPhone({ provider: sandbox.provider })
  const host = `https://img.${sandbox.provider.domain}/game`
  const path = await saveImageProviderToFile({
    src: `${host}/gone.png#backup_url=${host}/icon/20101.png`,
  })
  expect(path).toMatch(/\.png$/)
  expect((await platform.files.stat(path))?.size).toBeGreaterThan(1000)
  // Removed so that the empty folder at the end speaks for the failed download alone.
  await platform.files.remove(path)

  const gone = saveImageProviderToFile({ src: `${host}/gone.png` })
  await expect(gone).rejects.toThrow(/Failed to download image.*404/)
  expect(await platform.files.list('/temporary')).toEqual([])
})
