/*
 * Checks the tracker from the call of track to the request that the sandbox receives. Page events
 * and search events go to different addresses in separate batches, so most tests use one of each
 * kind. They cover the exact text sent, the wait for consent, the sending of a full batch, and
 * what becomes of events that could not be delivered.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { BrimloKeyValues } from '#app/arch/BrimloKeyValues.ts'
import { type EventLog104, ITrackerService, type SearchEvent } from '#app/arch/ITrackerService.ts'
import { agreePrivacyPolicy } from '#app/arch/privacy.ts'
import { platform } from '#app/platform/platform.ts'
import { startTestServices } from '#app/services/startTestServices.ts'
import { testPhone } from '#device/testPhone.ts'
import { Envelope } from '#sandbox/answers.ts'
import type { Sandbox } from '#sandbox/startSandbox.ts'
import { testSandbox } from '#sandbox/testSandbox.ts'

const click: EventLog104 = { path: '/bbs/link', type: 'click' }
const view: SearchEvent = { action: 'view', index: 3, reportId: 'cmVzdWx0' }

afterEach(() => {
  vi.useRealTimers()
})

/** How many events each report brought. */
function batches({ requests }: Sandbox): (number | undefined)[] {
  return requests.map(({ json }) => Object.values(json as object)[0]?.length)
}

test('events arrive in the form that the provider reads', async () => {
  await using sandbox = await testSandbox()
  using _ = testPhone({ provider: sandbox.provider })
  await startTestServices()
  // Stops the clock, so that each event carries the same second as the text expected below.
  vi.useFakeTimers({ toFake: ['Date'] })
  const time = `"time":"${Math.floor(Date.now() / 1000)}"`
  const none = '"stay_duration":null,"total_stay_duration_ms":null'
  // Compared as text, so the order of keys and the quotes count too. A stay of 1500.9 ms is cut,
  // not rounded: "1" second and "1500" ms. An empty src is left out of the addition, while "feed"
  // appears there as z_src.
  const forms: [EventLog104 | SearchEvent, string][] = [
    [
      { path: '/app', type: 'visit', addition: { enter: 1, tag: '<b>' }, src: '' },
      `{"path":"/app","type":"1",${none},"addition":{"enter":1,"tag":"<b>"},${time}}`,
    ],
    [
      { path: '/app', type: 'stay', stayDuration: 1500.9 },
      `{"path":"/app","type":"2","stay_duration":"1","total_stay_duration_ms":null,"addition":{},${time},"stay_duration_ms":"1500"}`,
    ],
    [
      { path: '/app', type: 'exposure', src: 'feed' },
      `{"path":"/app","type":"3",${none},"addition":{"z_src":"feed"},${time}}`,
    ],
    [click, `{"path":"/bbs/link","type":"4",${none},"addition":{},${time}}`],
    [
      { path: '/app', type: 'stayTotal', totalStayDuration: 61_234 },
      `{"path":"/app","type":"5","stay_duration":null,"total_stay_duration_ms":"61234","addition":{},${time}}`,
    ],
    [view, `{"action":"view","report_id":"cmVzdWx0",${time},"index":3}`],
    [
      { ...view, action: 'click', suggestedFrom: 'history' },
      `{"action":"click","report_id":"cmVzdWx0",${time},"index":3,"suggested_from":"history"}`,
    ],
  ]
  for (const [event] of forms) await ITrackerService.get.track(event)
  await ITrackerService.get.report()
  const texts = forms.map(([, text]) => text)
  // One report makes two requests: the first five forms are page events, the last two search
  // events.
  expect(sandbox.requests.map(({ host, path, body }) => [host + path, String(body)])).toEqual([
    ['data.brimlo.test/account/data_report/', `{"events":[${texts.slice(0, 5)}]}`],
    ['acc.brimlo.test/bbs/app/api/general/search/report', `{"items":[${texts.slice(5)}]}`],
  ])
  // What was delivered is gone, so a second report has nothing to send.
  await ITrackerService.get.report()
  expect(sandbox.requests).toHaveLength(2)
  await expect(ITrackerService.get.track({ ...view, reportId: '?' })).rejects.toThrow()
})

test('nothing is kept or sent before the consent', async () => {
  await using sandbox = await testSandbox()
  using _ = testPhone({ provider: sandbox.provider })
  await startTestServices()
  // startTestServices has already agreed, so the consent is taken back here.
  BrimloKeyValues.privacyStatus.set(false)
  // Not awaited yet: the event is held until the consent, and awaiting it here would block the
  // test.
  const tracked = ITrackerService.get.track(click)
  await ITrackerService.get.report()
  expect(await platform.files.list('/cache')).toEqual([])

  agreePrivacyPolicy()
  await tracked
  await ITrackerService.get.report()
  expect(batches(sandbox)).toEqual([1])
})

test.each([click, view])('49 events leave together, an urgent one at once: %o', async (event) => {
  await using sandbox = await testSandbox()
  using _ = testPhone({ provider: sandbox.provider })
  await startTestServices()
  const tracker = ITrackerService.get
  for (let count = 0; count < 49; count++) await tracker.track(event)
  // No report was asked for; the 49th event alone sets off the sending.
  await vi.waitFor(() => expect(batches(sandbox)).toEqual([49]))
  // Without reportNow this single event would wait for others.
  await tracker.track(event, { reportNow: true })
  await vi.waitFor(() => expect(batches(sandbox)).toEqual([49, 1]))
})

test('what can’t be sent waits; search events that the provider refuses are dropped', async () => {
  await using sandbox = await testSandbox()
  using phone = testPhone({ provider: sandbox.provider })
  await startTestServices()
  const tracker = ITrackerService.get
  await Promise.all([tracker.track(click), tracker.track(view)])
  // Offline, the report doesn't fail; both events stay for the next attempt.
  phone.owner.connect([])
  await tracker.report()
  expect(sandbox.requests).toEqual([])

  phone.owner.connect(['wifi'])
  const refuse = () => new Envelope('failed', { msg: '繁忙' })
  const undo = ['/account/data_report/', '/bbs/app/api/general/search/report'].map((path) =>
    sandbox.answer('POST', path, refuse),
  )
  await tracker.report()
  for (const accept of undo) accept()
  await tracker.report()
  const paths = sandbox.requests.map(({ path }) => path.split('/')[1])
  // The first two entries are the refused requests. The page event is then sent again, but no
  // second "bbs" follows, because the refused search event was dropped.
  expect(paths).toEqual(['account', 'bbs', 'account'])
})
