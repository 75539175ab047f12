import { beforeEach, expect, test, vi } from 'vitest'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import { HelloWorldProtocol } from '#app/protocol/messages/HelloWorldProtocol.ts'
import { ProtocolRunnerHandle, registerRunner } from '#app/protocol/ProtocolRunner.ts'
import { addProtocolExecutionErrorCallback } from '#app/protocol/protocolErrors.ts'
import { protocolTypeOf } from '#app/protocol/protocolTypes.ts'
import { parseProtocolToJson, readProtocol, readProtocolText } from '#app/protocol/readProtocol.ts'

let failures: unknown[] = []
addProtocolExecutionErrorCallback((error) => failures.push(error))

beforeEach(() => {
  initTestLogger()
  failures = []
})

test('a kind is found by every spelling of its name', () => {
  const lenient = ['openwindow', 'OPEN_WINDOW', 'open-window', 'openbbstag', 'getStorage', 'no']
  expect(lenient.map((text) => protocolTypeOf(text))).toEqual([
    'openWindow',
    'openWindow',
    'openWindow',
    'openBbsTag',
    'getStorage',
    undefined,
  ])
  const strict = {
    openWindow: 'openWindow',
    open_window: 'openWindow',
    OpenWindow: undefined,
    openBbsTag: undefined,
    open_bbs_tag: 'openBbsTag',
    openBBSTag: 'openBbsTag',
    dralenAlert: 'dralenAlert',
    copyToClipboard: undefined,
    copy_to_clipboard: 'copyToClipboard',
  }
  for (const [text, type] of Object.entries(strict)) {
    expect(protocolTypeOf(text, { caseSensitive: true }), text).toBe(type)
  }
})

test('a message is the same as JSON, as a link and as an encoded link', () => {
  const json = '{"protocol_type":"hello_world","message":"100%","need_login":"true","id":"1true"}'
  const whole = { protocol_type: 'hello_world', message: '100%', need_login: true, id: '1true' }
  for (const text of [json, ` brimlo://${json}\n`, `brimlo://${encodeURIComponent(json)}`]) {
    expect(parseProtocolToJson(text)).toEqual(whole)
  }
  const message = readProtocolText(json)
  expect(message).toEqual(new HelloWorldProtocol({ message: '100%', needLogin: true }))
  expect(String(message)).toBe(
    'brimlo://{"need_login":true,"message":"100%","protocol_type":"hello_world"}',
  )
  expect(readProtocolText(' ')).toBeUndefined()
  expect(readProtocol({ protocol_type: 'adapteSoftKeyBoard' }).kind).toBe('helloWorld')
})

test.each([
  ['{"body":"secret","true":1}', 'InvalidProtocolError', /^Invalid Protocol The protocol body can/],
  ['[]', 'InvalidProtocolError', /can only be Json/],
  ['{}', 'UnimplementedProtocolError', /^Invalid Protocol Unimplemented protocol: {}: {}$/],
  ['{"protocol_type":"teleport"}', 'UnimplementedProtocolError', /teleport/],
  ['{"protocol_type":7}', 'FormatException', /protocol_type/],
])('%s fails in its own way, and the callbacks hear of it', (text, name, message) => {
  expect(() => readProtocolText(text)).toThrow(expect.objectContaining({ name }))
  expect(failures).toEqual([expect.objectContaining({ name })])
  expect((failures[0] as Error).message).toMatch(message)
  expect(String(failures[0])).not.toContain('secret')
})

test('runs the runner of its kind, which may tell of events and fail', async () => {
  const message = new HelloWorldProtocol({ message: 'hi' })
  expect(() => new ProtocolRunnerHandle(message)).toThrow(
    'Invalid Protocol The runner of ProtocolType.helloWorld is not registered.: brimlo://{',
  )
  expect(failures).toEqual([])

  registerRunner<HelloWorldProtocol>('helloWorld', (hello, { extras }, raise) => {
    if (!extras) throw new Error('no extras')
    return `${hello.message} ${raise('ready')}`
  })
  const beforeRun = vi.fn()
  const handle = new ProtocolRunnerHandle(message, beforeRun)
  expect(await handle.run({ extras: {} })).toBe('hi undefined')
  handle.setEventCallback((about, event) => about === message && `there, ${event}`)
  expect(await handle.run({ extras: {} })).toBe('hi there, ready')
  await expect(handle.run()).rejects.toThrow(
    /^Protocol Execution Error: brimlo:.*hello_world"}\.\n Error: no extras$/s,
  )
  expect([failures.length, beforeRun.mock.calls.length]).toEqual([1, 3])
})

test('what pages send and store stays out of logs and errors', async () => {
  const entries = initTestLogger()
  const text = JSON.stringify({
    protocol_type: 'sendRequestV2',
    url: 'https://a.test/?token=secret',
    headers: { Cookie: 'secret' },
    body: { card: 'secret' },
  })
  expect(() => readProtocolText(text)).toThrow()
  expect(() => readProtocolText(text.slice(0, -2))).toThrow()
  expect(JSON.stringify([failures.map(String), entries])).not.toContain('secret')
  expect(entries.length).toBe(2)
})
