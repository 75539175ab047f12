/*
 * Follows the logs from the provider's wish in `upload_log` to the stored archive and the message
 * that tells its address. The archive is read back by a small parser of its own, so the test
 * doesn't lean on the code that packed it.
 */
import { inflateRawSync } from 'node:zlib'
import { expect, test, vi } from 'vitest'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { platform } from '#app/platform/platform.ts'
import { BrimloTipsState } from '#app/services/flags/BrimloTipsState.ts'
import { startTestServices } from '#app/services/startTestServices.ts'
import { testPhone } from '#device/testPhone.ts'
import { testSandbox } from '#sandbox/testSandbox.ts'

/** The files of a zip archive, found through its directory. */
function unzip(archive: Buffer): Record<string, string> {
  const files: Record<string, string> = {}
  // The end record of a zip without a comment takes 22 bytes and holds the directory's offset at
  // byte 16, which is 6 before the end.
  let entry = archive.readUInt32LE(archive.length - 6)
  while (archive.readUInt32LE(entry) === 0x02014b50) {
    const name = archive.subarray(entry + 46, entry + 46 + archive.readUInt16LE(entry + 28))
    // The local header takes 30 bytes and the name, then the data follows. This sum, like the step
    // to the next entry, holds only without extra fields and comments.
    const start = archive.readUInt32LE(entry + 42) + 30 + name.length
    const packed = archive.subarray(start, start + archive.readUInt32LE(entry + 20))
    files[name.toString()] = inflateRawSync(packed).toString()
    entry += 46 + name.length
  }
  return files
}

test('the provider gets the logs when it wishes, but only of who is signed in', async () => {
  await using sandbox = await testSandbox()
  using _ = testPhone({ provider: sandbox.provider })
  const log = await startTestServices()
  await platform.files.writeText('/cache/logs/latest.log', '最近\n'.repeat(1000))
  await platform.files.writeText('/cache/logs/2026-01-01.log', '')
  sandbox.answer('GET', '/account/tips_state/', () => ({ upload_log: 1 }))

  await BrimloTipsState.refresh()
  // `refresh` doesn't wait for the upload that it starts, so the test polls the log.
  await vi.waitFor(() => expect(log.at(-1)?.message).toBe('Skipped uploading logs.'))

  const { brimlo_id, pkey } = sandbox.login
  await IBrimloAuthService.get.login(brimlo_id, pkey)
  await BrimloTipsState.refresh()
  await vi.waitFor(() => expect(log.at(-1)?.message).toMatch('Uploaded logs: /temporary/'))
  const upload = sandbox.requests.find(({ method }) => method === 'PUT')
  expect(unzip(upload?.body ?? Buffer.alloc(0))).toEqual({
    'logs/2026-01-01.log': '',
    'logs/latest.log': '最近\n'.repeat(1000),
  })
  const told = sandbox.requests.at(-1)
  expect([told?.path, told?.form.log_url]).toEqual([
    '/account/mobile_upload_log/',
    `https://img.brimlo.test${upload?.path}`,
  ])
  // The archive is removed from the phone once it has been uploaded.
  expect(await platform.files.list('/temporary')).toEqual([])
})
