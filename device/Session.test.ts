/*
 * Runs a Session, the phone's end, against a Connection, the application's end, over a pair of
 * transports in memory. A call goes out through the Connection, crosses the pair as a frame and
 * runs a method of the service that the test supplies; its value or failure returns under the same
 * call. Events take the opposite way, from the session to listeners that the application opened.
 * The last test works on a whole test phone and the shared `platform` object instead.
 */
import { expect, test, vi } from 'vitest'
import { Connection } from '#app/platform/Connection.ts'
import type { AnyService } from '#app/platform/Contract.ts'
import { PlatformException } from '#app/platform/PlatformException.ts'
import { openHandle, platform } from '#app/platform/platform.ts'
import type { Handle } from '#app/platform/wire.ts'
import { memoryTransports } from '#device/memoryTransport.ts'
import { type FindService, Session } from '#device/Session.ts'
import { startApplication, testPhone } from '#device/testPhone.ts'

interface Events {
  told(...args: unknown[]): void
  asked(...args: unknown[]): unknown
}

type Watcher = Handle<Events>

/** An application and a phone that answers with `service` as the group "test". */
function connect(service: (session: Session) => AnyService): {
  application: Connection
  session: Session
  call(method: string, ...args: unknown[]): Promise<unknown>
} {
  const [near, far] = memoryTransports()
  const application = new Connection(near)
  // The closure names `session` before the next line creates it. That works because a Session
  // looks for a service only once a call arrives.
  const find: FindService = (group) => (group === 'test' ? service(session) : undefined)
  const session = new Session(far, find)
  return {
    application,
    session,
    call: (method, ...args) => application.call('test', method, args),
  }
}

const bytes = (...values: number[]) => new Uint8Array(values)

test('carries values and bytes to the phone and back', async () => {
  const { call } = connect(() => ({
    mirror: (...args: unknown[]) => args,
    first: (first: unknown) => first,
    join: (a: Uint8Array, gap: string, b: Uint8Array) => Buffer.concat([a, Buffer.from(gap), b]),
  }))
  const plain = [null, 1.5, 'é\u2028中"', { a: [true, { b: null }] }]
  expect(await call('mirror', ...plain)).toEqual(plain)
  // An undefined argument arrives as null and keeps its place, so the 1 is still the second.
  expect(await call('mirror', undefined, 1)).toEqual([null, 1])
  // Two byte arrays in one call, one of them empty, must come apart at the right places. The last
  // three bytes are '中' in UTF-8.
  expect(await call('join', bytes(0, 255), '中', bytes())).toEqual(bytes(0, 255, 0xe4, 0xb8, 0xad))
  expect(await call('first', bytes())).toEqual(bytes())
  // Without an argument `first` gives undefined, which the session sends as null.
  expect(await call('first')).toBeNull()
})

test('a failure keeps its code, message and details', async () => {
  const failures: Record<string, unknown> = {
    own: new PlatformException('6001', 'Refused', { step: 2 }),
    bare: new PlatformException('6002'),
    system: Object.assign(new Error('Port taken'), { code: 'EADDRINUSE' }),
    plain: new TypeError('Wrong'),
  }
  const { application, call } = connect(() => ({
    fail(which: string) {
      throw failures[which]
    },
  }))
  await expect(call('fail', 'own')).rejects.toEqual(failures.own)
  await expect(call('fail', 'bare')).rejects.toEqual(failures.bare)
  await expect(call('fail', 'system')).rejects.toMatchObject({
    code: 'EADDRINUSE',
    message: 'Port taken',
  })
  await expect(call('fail', 'plain')).rejects.toMatchObject({ code: 'error', message: 'Wrong' })
  // Every object inherits `toString`, but the session runs only a service's own methods.
  await expect(call('toString')).rejects.toMatchObject({ code: 'missing' })
  await expect(application.call('none', 'fail', [])).rejects.toMatchObject({ code: 'missing' })
})

test('events reach what is open, and bring answers back', async () => {
  const { application, session } = connect(() => ({}))
  const told = vi.fn()
  const watcher = application.open<Events>({
    told,
    async asked(a, b) {
      if (a === null) throw new PlatformException('no', 'Not this one', [b])
      return b
    },
  })
  session.tell(watcher, 'told', 1, bytes(2))
  expect(await session.ask(watcher, 'asked', 1, bytes(3))).toEqual(bytes(3))
  // The event needs no wait of its own: the question sent after it has already been answered.
  expect(told).toHaveBeenCalledExactlyOnceWith(1, bytes(2))
  await expect(session.ask(watcher, 'asked', null, 4)).rejects.toEqual(
    new PlatformException('no', 'Not this one', [4]),
  )
  application.close(watcher)
  // An event for a closed handle must vanish quietly; the question after it shows that the session
  // still works.
  session.tell(watcher, 'told', 5)
  await expect(session.ask(watcher, 'asked')).rejects.toMatchObject({ code: 'missing' })
  expect(told).toHaveBeenCalledOnce()
})

test('closes what the application closes, however early, and the rest when it goes', async () => {
  const closed: string[] = []
  const { application, session, call } = connect((session) => ({
    async open(handle: Watcher, name: string, slow: boolean) {
      // Holds `onClose` back until the application's close has arrived, which makes the handle one
      // that closed early.
      if (slow) await new Promise(setImmediate)
      session.onClose(handle, () => closed.push(name))
    },
    wait: () => new Promise(() => {}),
  }))
  const listeners = { told: () => {}, asked: () => {} }
  const [first, early, rest] = [1, 2, 3].map(() => application.open<Events>(listeners))
  await call('open', first, 'first', false)
  const opening = call('open', early, 'early', true)
  application.close(early as Watcher)
  application.close(first as Watcher)
  await opening
  // 'first' was registered, so its close message runs it at once. 'early' follows when the slow
  // method reaches `onClose` and finds its handle already closed.
  expect(closed).toEqual(['first', 'early'])

  await call('open', rest, 'rest', false)
  // This call never answers by itself, so only the end of the connection can settle it.
  const waiting = call('wait')
  application.end()
  await expect(waiting).rejects.toMatchObject({ code: 'disconnected' })
  await expect(call('wait')).rejects.toMatchObject({ code: 'disconnected' })
  // Nothing awaited so far tells when the session has run its closers, hence the polling.
  await vi.waitUntil(() => closed.includes('rest'))
  await expect(session.ask(rest as Watcher, 'asked')).rejects.toMatchObject({
    code: 'disconnected',
  })
})

test('what isn’t a message ends its application, and nothing else', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  for (const frame of ['no "secret" JSON', 'null', bytes(1, 2), bytes(0, 0, 0, 9, 1)]) {
    const [near, far] = memoryTransports()
    new Session(far, () => undefined)
    // Listens before the frame is sent, so that the close can't be missed.
    const closed = new Promise<void>((resolve) => {
      near.onClose = resolve
    })
    near.send(frame)
    await closed
  }
  // A JSON parser's message may quote its input; the session logs just the name of a SyntaxError.
  expect(JSON.stringify(vi.mocked(console.error).mock.calls)).not.toContain('secret')
})

test('an application that starts anew leaves nothing open', async () => {
  using phone = testPhone()
  const changed = vi.fn()
  await platform.connectivity.watch(openHandle({ changed }))
  startApplication(phone)
  expect(phone.owner.listenerCount('connectivity')).toBe(0)
  await platform.connectivity.watch(openHandle({ changed }))
  phone.owner.connect(['mobile'])
  // Both watches share `changed`, so a listener left over from the first application would make it
  // two calls instead of one.
  await vi.waitFor(() => expect(changed).toHaveBeenCalledExactlyOnceWith(['mobile']))
})
