import { beforeEach, expect, test, vi } from 'vitest'
import { type EventLog104, ITrackerService } from '#app/arch/ITrackerService.ts'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import { serviceLocator } from '#app/arch/serviceLocator.ts'
import { HelloWorldProtocol } from '#app/protocol/messages/HelloWorldProtocol.ts'
import { ProtocolRunnerHandle, registerRunner } from '#app/protocol/ProtocolRunner.ts'
import { protocolTypeOf } from '#app/protocol/protocolTypes.ts'
import { parseProtocolToJson, readProtocol, readProtocolText } from '#app/protocol/readProtocol.ts'

let tracked: EventLog104[] = []
// Registered once for the whole module. `track` looks up the variable `tracked` at each call, so
// it fills the new array that `beforeEach` assigns.
serviceLocator.registerSingleton(ITrackerService, {
  async track(event) {
    tracked.push(event as EventLog104)
  },
  async report() {},
})

beforeEach(() => {
  initTestLogger()
  tracked = []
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
  // Case counts between texts of one style: `openBbsTag` fails against the key `openBBSTag`, as
  // neither has a separator. `open_bbs_tag` has some, so it is compared without case and fits.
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
  // The '100%' matters: its bare percent sign can't be decoded, so plain JSON must not pass
  // through decoding, while the encoded link carries it as '100%25'.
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

// The first text is valid JSON until the quotes around its key "true" are taken off as if it were
// a flag. The last one has a name of the wrong type, which is neither a format error nor an
// unknown kind, so it counts as 'unexpected' and carries no `pro`.
test.each([
  [
    '{"body":"secret","true":1}',
    /^Invalid Protocol The protocol body can/,
    { reason: 'format_error', pro: '{"body***' },
  ],
  ['[]', /can only be Json/, { reason: 'format_error', pro: '[]' }],
  ['{}', /^Invalid Protocol Unimplemented protocol: {}: {}$/, { reason: 'not_found', pro: '{}' }],
  [
    '{"protocol_type":"teleport"}',
    /teleport/,
    { reason: 'not_found', pro: '{"protocol_type":"teleport"}' },
  ],
  ['{"protocol_type":7}', /protocol_type/, { reason: 'unexpected' }],
])('%s fails in its own way, and the provider hears of it', (text, message, addition) => {
  expect(() => readProtocolText(text)).toThrow(message)
  // Comparing the whole list also proves that a failure is tracked once, not again on its way up.
  expect(tracked).toEqual([{ path: '/execute_protocol_error', type: 'visit', addition }])
})

test('runs the runner of its kind, which may tell of events and fail', async () => {
  const message = new HelloWorldProtocol({ message: 'hi' })
  // Has to come before `registerRunner`, since it expects the kind to have no runner yet.
  expect(() => new ProtocolRunnerHandle(message)).toThrow(
    'Invalid Protocol The runner of ProtocolType.helloWorld is not registered.: brimlo://{',
  )
  expect(tracked).toEqual([])

  registerRunner<HelloWorldProtocol>('helloWorld', (hello, { extras }, raise) => {
    if (!extras) throw new Error('no extras')
    return `${hello.message} ${raise('ready')}`
  })
  const beforeRun = vi.fn()
  const handle = new ProtocolRunnerHandle(message, beforeRun)
  // With no event callback set, `raise` gives undefined, which ends up in the text.
  expect(await handle.run({ extras: {} })).toBe('hi undefined')
  handle.setEventCallback((about, event) => about === message && `there, ${event}`)
  expect(await handle.run({ extras: {} })).toBe('hi there, ready')
  await expect(handle.run()).rejects.toThrow(
    /^Protocol Execution Error: brimlo:.*hello_world"}\.\n Error: no extras$/s,
  )
  expect(tracked.map(({ addition }) => addition?.reason)).toEqual(['unexpected'])
  // Three runs, three calls: the failed run counts too, so the hook is called before the runner's
  // outcome is known.
  expect(beforeRun).toHaveBeenCalledTimes(3)
})

test('what pages send and store stays out of logs and reports', async () => {
  const entries = initTestLogger()
  const text = JSON.stringify({
    protocol_type: 'sendRequestV2',
    url: 'https://a.test/?token=secret',
    headers: { Cookie: 'secret' },
    body: { card: 'secret' },
  })
  // The whole text parses but its kind has no message class; the second, cut by its two closing
  // braces, doesn't parse. That covers masking by key and masking of raw text.
  expect(() => readProtocolText(text)).toThrow()
  expect(() => readProtocolText(text.slice(0, -2))).toThrow()
  expect(JSON.stringify([tracked, entries])).not.toContain('secret')
  // One log entry for each text shows that the check above didn't pass merely because nothing was
  // logged.
  expect(entries.length).toBe(2)
})
