/*
 * Follows failures from the call that reports them to the requests that reach the sandbox. One is
 * reported before the consent, the same one twice after it, and a last one through the logger once
 * a user has signed in. The bodies of the two requests then show what was masked and whom each
 * names.
 */
import { expect, test, vi } from 'vitest'
import { AppEvent } from '#app/arch/AppEvent.ts'
import { AppMonitor, reportFailure } from '#app/arch/AppMonitor.ts'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { initLogger } from '#app/arch/initLogger.ts'
import { logger } from '#app/arch/logger.ts'
import { startTestServices } from '#app/services/startTestServices.ts'
import { testPhone } from '#device/testPhone.ts'
import { testSandbox } from '#sandbox/testSandbox.ts'

test('the maker hears of each failure once, after the consent and without secrets', async () => {
  await using sandbox = await testSandbox()
  using phone = testPhone({ provider: sandbox.provider })
  await startTestServices()
  const { brimlo_id, pkey } = sandbox.login
  const failure = { type: 'TypeError', message: `No answer to ?pkey=${pkey}`, stack: `at ${pkey}` }
  await reportFailure(failure)
  // Without the consent the failure is dropped before it is remembered as told, so it could still
  // be reported later.
  expect([sandbox.requests, phone.acts]).toEqual([[], []])

  await AppMonitor.onAppEvent(AppEvent.privacyAgreedAtStartup)
  await reportFailure({ ...failure, stack: 'at start.js:1' })
  // Type, message and stack equal those of the call before, so this one sends nothing.
  await reportFailure({ ...failure, stack: 'at start.js:1' })
  // The user is read when a report is made: the first has the id '-1', the second this one.
  await IBrimloAuthService.get.login(brimlo_id, pkey)
  await initLogger({ directory: '/cache/logs', printStack: false, collapse: false })
  logger.f('The history can’t be read')
  // `logger.f` isn't awaited, so its report may arrive later.
  await vi.waitFor(() => expect(sandbox.requests).toHaveLength(2))

  const [first, second] = sandbox.requests.map(({ json }) => json)
  expect(first).toMatchObject({
    exception: { values: [{ type: 'TypeError', value: 'No answer to ?pkey=***' }] },
    extra: { stack: 'at start.js:1' },
    user: { id: '-1', data: { device_id: expect.stringMatching(/^\w{32}$/) } },
    contexts: { channel: 'desktop', device: { model: 'Desktop' }, os: { version: '14' } },
  })
  expect(second).toMatchObject({
    exception: { values: [{ type: 'FatalError', value: 'The history can’t be read' }] },
    user: { id: brimlo_id },
  })
  expect(phone.acts).toEqual([{ what: 'analytics.initialize', details: { channel: 'desktop' } }])
})
