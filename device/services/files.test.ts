/*
 * Tries the platform's file calls with paths as the application sees them, such as "/cache", on a
 * new phone for each test. The tests cover everyday use, the order of calls started together, and
 * failures, which must carry a code and not tell where the files really are.
 */
import { expect, test } from 'vitest'
import { platform } from '#app/platform/platform.ts'
import { testPhone } from '#device/testPhone.ts'

const { files } = platform

test('files and folders are written, listed, moved and removed', async () => {
  using _phone = testPhone()
  const { documents } = await files.folders()
  const folder = `${documents}/.cookies/深`
  expect(await files.stat(folder)).toBeNull()
  // The folder doesn't exist yet: writing makes the missing parents.
  await files.writeText(`${folder}/b`, '一二')
  await files.writeBytes(`${folder}/a`, new Uint8Array([1, 2, 3, 4]))
  await files.createFolder(`${folder}/c/d`)
  await files.appendText(`${folder}/c/log`, 'x')
  await files.appendText(`${folder}/c/log`, 'y')
  // "b" was written first, but the list goes by name. Its size is 6 because each of the two
  // characters takes three bytes in UTF-8.
  expect(
    (await files.list(folder)).map(({ name, kind, size }) => [name, kind, kind === 'file' && size]),
  ).toEqual([
    ['a', 'file', 4],
    ['b', 'file', 6],
    ['c', 'folder', false],
  ])
  // A precision of -4 allows a difference of less than 5000 ms.
  expect((await files.stat(`${folder}/a`))?.modified).toBeCloseTo(Date.now(), -4)
  // Offset, then length. Without a length it reads to the end, and an offset past the end gives no
  // bytes.
  expect(await files.readBytes(`${folder}/a`, 1, 2)).toEqual(new Uint8Array([2, 3]))
  expect(await files.readBytes(`${folder}/a`, 3)).toEqual(new Uint8Array([4]))
  expect(await files.readBytes(`${folder}/a`, 9)).toEqual(new Uint8Array())
  await files.rename(`${folder}/c`, `${documents}/logs`)
  expect(await files.readText(`${documents}/logs/log`)).toBe('xy')
  await files.remove(folder)
  // Removing what is already gone is no failure.
  await files.remove(folder)
  expect(await files.stat(folder)).toBeNull()
})

test('calls on one path, or on a folder and what is in it, keep their order', async () => {
  using _phone = testPhone()
  // Long enough that later calls would overtake the write if nothing held them back.
  const long = 'x'.repeat(5_000_000)
  const answers = await Promise.all([
    files.writeText('/cache/a/b', long),
    files.appendText('/cache/a/b', 'end'),
    files.readText('/cache/a/b'),
    files.rename('/cache/a', '/cache/c'),
    files.stat('/cache/a/b'),
    files.stat('/cache/c/b'),
    files.remove('/cache'),
    files.stat('/cache/c/b'),
  ])
  expect(answers[2] === `${long}end`).toBe(true)
  // After the rename the old path is gone, and the new one has 5,000,000 characters and the 3 of
  // "end". The removal answers null, and so does the last look.
  expect(answers.slice(4)).toEqual([null, expect.objectContaining({ size: 5_000_003 }), null, null])
})

// The last three refused paths use a backslash, trailing spaces and a drive letter, which have a
// meaning on Windows; they are refused on other systems too.
test.each([
  ['not_found', () => files.list('/cache/none')],
  ['not_found', () => files.readText('/cache/none')],
  ['not_found', () => files.rename('/cache/none', '/cache/other')],
  ['exists', () => files.createFolder('/cache/file')],
  ['exists', () => files.rename('/cache/one', '/cache/two')],
  ['EISDIR', () => files.readText('/cache/one')],
  ['refused', () => files.readText('/cache/../../owner.json')],
  ['refused', () => files.writeText('/etc/passwd', '')],
  ['refused', () => files.remove('/')],
  ['refused', () => files.list('/cache/..\\..')],
  ['refused', () => files.list('/cache/.. /.. ')],
  ['refused', () => files.readText('/cache/C:owner.json')],
])('fails with "%s", without a real path: %s', async (code, call) => {
  using phone = testPhone()
  await files.writeText('/cache/file', '')
  await files.createFolder('/cache/one')
  // Not empty, since some systems let a rename replace an empty folder.
  await files.writeText('/cache/two/full', '')
  // Turns the failure into a value that can be searched; a call that succeeds gives null and fails
  // the check.
  const failure = await call().then(
    () => null,
    (error: unknown) => error,
  )
  expect(failure).toMatchObject({ code })
  // An error's message is usually absent from its JSON, so both forms are searched for the real
  // folder.
  expect(JSON.stringify(failure) + String(failure)).not.toContain(phone.data)
})
