/*
 * Runs uploadFiles against a sandbox that plays both the provider and the storage. One test
 * follows two files through signing and storing; the other breaks one step after another and
 * checks the error, and that the provider's callback is never called.
 */
import { expect, test } from 'vitest'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { platform } from '#app/platform/platform.ts'
import { startTestServices } from '#app/services/startTestServices.ts'
import { uploadFiles } from '#app/services/upload/uploadFiles.ts'
import { testPhone } from '#device/testPhone.ts'
import { PlainAnswer } from '#sandbox/answers.ts'
import { ask, testSandbox } from '#sandbox/testSandbox.ts'

const api = '/bbs/app/api/qcloud/cos/upload'
/**
 * The first has an ending that tells its type; the second has none and falls back to
 * application/octet-stream.
 */
const [clip, notes] = ['/temporary/片段.mp4', '/temporary/notes']

/**
 * Needs testPhone to be in place already, because it writes the two files to that phone.
 */
async function signIn({ brimlo_id, pkey }: { brimlo_id: string; pkey: string }): Promise<void> {
  await startTestServices()
  await IBrimloAuthService.get.login(brimlo_id, pkey)
  await platform.files.writeText(clip, 'x'.repeat(300_000))
  // Two characters of three bytes each in UTF-8, hence the size of 6 expected below.
  await platform.files.writeText(notes, '笔记')
}

test('files go straight to the storage, in their order', async () => {
  await using sandbox = await testSandbox()
  using _ = testPhone({ provider: sandbox.provider })
  await signIn(sandbox.login)
  // An empty list returns before anything is signed, so no request is seen.
  expect(await uploadFiles([])).toEqual([])
  expect(sandbox.requests).toEqual([])

  const progress: number[] = []
  const urls = await uploadFiles([clip, notes], {
    scope: 'video',
    params: { width: '1920' },
    onProgress: (fraction) => progress.push(fraction),
  })
  const stored = await Promise.all(urls.map((url) => ask(sandbox, new URL(url).pathname)))
  expect(stored.map(({ headers, bytes }) => [headers['content-type'], bytes.length])).toEqual([
    ['video/mp4', 300_000],
    ['application/octet-stream', 6],
  ])
  expect(progress.every((fraction) => fraction > 0 && fraction <= 1)).toBe(true)
  // Fractions belong to single files, not to the whole batch, so each of the two files reaches 1
  // once.
  expect(progress.filter((fraction) => fraction === 1)).toHaveLength(2)

  const [signing] = sandbox.requests
  expect(signing?.form).toMatchObject({ scope: 'video' })
  // The params are spread into the entry of each file, so both carry the width.
  expect(JSON.parse(signing?.form.file_infos ?? '')).toEqual([
    { mimetype: 'video/mp4', fsize: 300_000, name: '片段.mp4', width: '1920' },
    { mimetype: 'application/octet-stream', fsize: 6, name: 'notes', width: '1920' },
  ])
})

test('a file that doesn’t arrive fails the upload, and nobody is told of success', async () => {
  await using sandbox = await testSandbox()
  using phone = testPhone({ provider: sandbox.provider })
  await signIn(sandbox.login)
  const sign = (keys: string[], authorizations: string[]) => () => ({
    keys,
    authorization_list: authorizations,
    cos_host: 'storage.brimlo.test',
    host: 'img.brimlo.test',
  })
  // Ordered by how far the upload gets: no signature, too few keys, too few authorizations, a
  // storage that doesn't answer 200, and last a 200 without a request id, which counts as not
  // stored.
  const cases: [method: string, path: string, answer: () => unknown, failure: string][] = [
    ['POST', `${api}/direct_sign`, () => null, 'Cannot get direct signature of cos.'],
    ['POST', `${api}/direct_sign`, () => new PlainAnswer(502), 'of cos. RemoteException('],
    ['POST', `${api}/direct_sign`, sign(['/a'], ['1', '2']), 'Keys of direct signature do not'],
    ['POST', `${api}/direct_sign`, sign(['/a', '/b'], ['1']), 'Authorizations of direct sig'],
    [
      'POST',
      `${api}/direct_sign`,
      sign(['/a', '/b'], ['1', '2']),
      '文件上传失败: https://storage.',
    ],
    ['PUT', '/upload/*', () => new PlainAnswer(200), '有文件上传失败了'],
  ]
  for (const [method, path, answer, failure] of cases) {
    const undo = sandbox.answer(method, path, answer)
    await expect(uploadFiles([clip, notes])).rejects.toThrow(failure)
    undo()
  }
  // The line is cut only once the PUT has arrived, so signing still succeeds and the failure falls
  // in the middle of sending.
  sandbox.answer('PUT', '/upload/*', () => new Promise(() => phone.owner.connect([])))
  await expect(uploadFiles([clip])).rejects.toMatchObject({ kind: 'network' })
  expect(sandbox.requests.some(({ path }) => path.endsWith('callback'))).toBe(false)
})
