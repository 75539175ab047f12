/*
 * Follows the worker's files from disk to the provider. The tests write a history, logs and
 * databases where the worker would keep them, read them back through gatewayFiles and upload them
 * with uploadGatewayStart. They then look at the requests the sandbox recorded, at the files left
 * behind and at the log.
 */
import { expect, onTestFinished, test } from 'vitest'
import {
  findGatewayCachedFiles,
  getGatewayStartHistory,
} from '#app/accelerator/engine/files/gatewayFiles.ts'
import { uploadGatewayStart } from '#app/accelerator/engine/files/uploadGatewayLogs.ts'
import { startTestAccelerator } from '#app/accelerator/engine/startTestAccelerator.ts'
import { platform } from '#app/platform/platform.ts'
import { testPhone } from '#device/testPhone.ts'
import { testSandbox } from '#sandbox/testSandbox.ts'

/**
 * Has to equal largestLog in uploadGatewayLogs.ts, which isn't exported; if that changes, this
 * must follow.
 */
const largest = 10 * 1024 * 1024

const configuration = {
  username: '7',
  password: '',
  session_id: 'one',
  tcp_node: {},
  udp_node: {},
  udp_ping_node: {},
  route_mode: '规则转发',
  acc_id: '70',
  region_id: '11',
  broken_timeout: 1,
  promote_ratio: 0,
  promote_ping: 0,
  dnsserver: [],
  reject_port: [],
  acc_all_package: false,
  game: { name: '深海', acc_info: { acc_id: '70' } },
}

/**
 * Cleaning up is left to onTestFinished, because "using" would dispose of the sandbox and the
 * phone as soon as this function returns, before the test has used them.
 */
async function prepare() {
  const sandbox = await testSandbox()
  onTestFinished(() => sandbox[Symbol.asyncDispose]())
  const phone = testPhone({ provider: sandbox.provider })
  onTestFinished(() => phone[Symbol.dispose]())
  const { log } = await startTestAccelerator(sandbox.login)
  // The same folder that runtimeDirectory in gatewayFiles.ts works out.
  const folder = `${(await platform.files.folders()).cache}/gateway`
  const write = (name: string, text: string) => platform.files.writeText(`${folder}/${name}`, text)
  const writeHistory = (text: string) => write('gateway_statistics_history.json', text)
  return { sandbox, log, folder, write, writeHistory }
}

test('a start’s files are uploaded, of a large log only the end', async () => {
  const { sandbox, folder, write, writeHistory } = await prepare()
  const session = JSON.stringify(configuration)
  // The session is a JSON string inside the JSON of the history, hence stringified twice. The
  // timestamp is written as a number and read back as text.
  await writeHistory(JSON.stringify([{ session_id: 'one', session, timestamp: 1_700_000_000 }]))
  // One byte more than the limit: 10,485,761 bytes. Reading starts at offset 1, so the leading "x"
  // is what gets cut. The name matters as well: "one" ties the file to the session, and ".log."
  // marks it as a log.
  await write('log/gateway.log.one', `x${'y'.repeat(largest)}`)
  await write('session/one.db3', 'data')
  await write('session/other.db3', 'data')

  const [event] = await getGatewayStartHistory()
  expect(event).toMatchObject({ sessionId: 'one', timestamp: '1700000000' })
  expect(event?.config.game.name).toBe('深海')
  // Files of the session come first and the log last; other.db3 is missing because its name
  // doesn't contain "one".
  expect(await findGatewayCachedFiles('one')).toEqual([
    `${folder}/session/one.db3`,
    `${folder}/log/gateway.log.one`,
  ])
  // A blank id finds nothing. Without that guard, a part like " " would be searched for in the
  // names.
  expect(await findGatewayCachedFiles(' ')).toEqual([])

  if (event) await uploadGatewayStart(event)
  // The shortened copy of the log was in the temporary folder and must be gone after the upload.
  expect(await platform.files.list((await platform.files.folders()).temporary)).toEqual([])
  const uploads = sandbox.requests.filter(({ method }) => method === 'PUT')
  // Uploads follow the order of "kinds", not that of the files found: the log, cut to the limit,
  // and then the 4 bytes of "data".
  expect(uploads.map(({ body }) => body.length)).toEqual([largest, 4])
  const feedback = sandbox.requests.find(({ path }) => path === '/proxy/mobile/feedback/post/')
  // There was no .db3-wal file, so the form must have no session_wal_file_url either.
  expect(feedback?.form).toEqual({
    brimlo_id: sandbox.login.brimlo_id,
    text: '客户端自动反馈',
    pro_type: '55657',
    acc_id: '70',
    region_id: '11',
    session_id: 'one',
    log_file_url: expect.stringMatching(/^https:/),
    session_file_url: expect.stringMatching(/^https:/),
  })
})

test('a history that can’t be read makes room, and nothing of it is logged', async () => {
  const { log, writeHistory } = await prepare()
  // Three cases are told apart by message: no file, an empty list, which is a valid history, and a
  // file that is no list.
  await expect(getGatewayStartHistory()).rejects.toThrow('没有日志')
  await writeHistory('[]')
  expect(await getGatewayStartHistory()).toEqual([])
  await writeHistory('{"session":"secret"}')
  await expect(getGatewayStartHistory()).rejects.toThrow('没有可用的日志')
  // The failed read removed the file, so the second attempt reports a missing history instead of
  // an unreadable one.
  await expect(getGatewayStartHistory()).rejects.toThrow('没有日志')
  // The log may mention the length of the text and the error, but nothing of the content.
  expect(JSON.stringify(log)).not.toContain('secret')
})
