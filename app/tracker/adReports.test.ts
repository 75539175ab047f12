/*
 * Reports a shown and a tapped advertisement to a local server, which plays an outside monitor,
 * and to a sandbox, which plays the provider. It then compares the addresses asked, the device
 * data that reached each side and the events tracked.
 */
import { once } from 'node:events'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { expect, onTestFinished, test, vi } from 'vitest'
import { getDeviceUniqueId } from '#app/arch/deviceIdentity.ts'
import { ITrackerService } from '#app/arch/ITrackerService.ts'
import { AdReport } from '#app/domain/ad/AdReport.ts'
import { startTestServices } from '#app/services/startTestServices.ts'
import { reportADItemClick, reportADItemShow } from '#app/tracker/adReports.ts'
import { testPhone } from '#device/testPhone.ts'
import { testSandbox } from '#sandbox/testSandbox.ts'

test('monitors are told in order, whatever fails, and learn no more than they may', async () => {
  await using sandbox = await testSandbox()
  using _ = testPhone({ provider: sandbox.provider })
  await startTestServices()
  const track = vi.spyOn(ITrackerService.get, 'track')
  const asked: string[] = []
  const outside = createServer((request, response) => {
    asked.push(request.url ?? '')
    response.end('GIF89a')
  }).listen(0, '127.0.0.1')
  onTestFinished(() => void outside.close())
  // Port 0 lets the system choose one, so the address is known only once the server listens.
  await once(outside, 'listening')
  const monitor = `http://127.0.0.1:${(outside.address() as AddressInfo).port}`
  const redirect = 'https://api.brimlo.test/brimlo/ad/redirect'
  sandbox.answer('GET', '/brimlo/ad/redirect', { open: true, handle: () => null })

  // The device id stands here twice, to show that each occurrence is filled in.
  const placeholders = 'd=__device_id__&e=__device_id__&v=__version__&o=__os_type__'
  const report = AdReport.fromJson({
    ad_pm: [
      'no address',
      `${monitor}/a%20b?名=100%&${placeholders}`,
      `${redirect}?${placeholders}`,
    ],
    ad_pm_pro: 'no message',
    ads_id: '7',
    extra: { slot: 'top' },
  })
  await reportADItemShow(report)
  await reportADItemClick(report)
  // Without a report nothing is tracked either, hence just two events at the end.
  await reportADItemShow(undefined)
  // `%20` is not encoded again, the lone `%` becomes `%25`, and the outside server gets the
  // placeholders unfilled.
  expect(asked).toEqual([`/a%20b?%E5%90%8D=100%25&${placeholders}`])
  const id = await getDeviceUniqueId()
  const [{ query } = {}] = sandbox.requests
  expect(query).toMatchObject({ d: id, e: id, v: '1.0.0', o: 'Android' })
  const addition = { ads_id: '7', slot: 'top' }
  // Leaves out whatever else was tracked meanwhile.
  expect(
    track.mock.calls
      .map(([event]) => event)
      .filter((event) => 'path' in event && event.path.startsWith('/ad/')),
  ).toEqual([
    { path: '/ad/show', type: 'exposure', addition },
    { path: '/ad/click', type: 'click', addition },
  ])
})
