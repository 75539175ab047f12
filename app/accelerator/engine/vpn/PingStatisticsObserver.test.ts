/*
 * Drives the one-second sampling loop with a fake clock and checks when it gives up and how often
 * it reports route data. Both fetches of a real BackCommands are replaced, so no worker is needed,
 * and the post of the report is stubbed and counted.
 */
import { expect, test, vi } from 'vitest'
import * as repository from '#app/accelerator/engine/data/accRepository.ts'
import type { GatewayConfig } from '#app/accelerator/engine/records/GatewayConfig.ts'
import {
  GatewayRouteData,
  GatewayStatistics,
} from '#app/accelerator/engine/records/workerMessages.ts'
import { BackCommands } from '#app/accelerator/engine/vpn/BackCommands.ts'
import { PingStatisticsObserver } from '#app/accelerator/engine/vpn/PingStatisticsObserver.ts'
import { right } from '#app/arch/Either.ts'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import type { Result } from '#app/http/Result.ts'

vi.mock(import('#app/accelerator/engine/data/accRepository.ts'), { spy: true })

const config = { accId: '7', sessionId: 's' } as GatewayConfig
const minute = 60_000

function prepare() {
  vi.useFakeTimers()
  initTestLogger()
  const report = vi
    .mocked(repository.postReportRouteData)
    .mockResolvedValue(right({ status: 'ok' } as Result))
  // The spied module is shared by the tests, so calls counted in an earlier one are dropped.
  report.mockClear()
  const commands = new BackCommands(async () => null)
  const ask = vi.spyOn(commands, 'fetchPingStatistics')
  ask.mockImplementation(async () => new GatewayStatistics({ latestSecondHopPing: 20 }))
  vi.spyOn(commands, 'fetchReportRouteData').mockImplementation(async () => new GatewayRouteData())
  return { commands, ask, report, observer: new PingStatisticsObserver() }
}

test('it stops asking after 20 seconds without an echo', async () => {
  const { commands, ask, observer } = prepare()
  const samples: GatewayStatistics[] = []
  observer.start(commands, config, (sample) => samples.push(sample))
  // 15 misses, then an echo in the 16th sample that sets the count back to 0, then 20 misses that
  // end the loop: 36 samples within the 60 ticks.
  ask.mockImplementation(async () =>
    samples.length === 15
      ? new GatewayStatistics({ latestSecondHopPing: 20 })
      : new GatewayStatistics(),
  )
  await vi.advanceTimersByTimeAsync(minute)
  expect(samples).toHaveLength(16 + 20)
})

test('routes are reported twice at most, every ten minutes', async () => {
  const { commands, report, observer } = prepare()
  const play = async (minutes: number) => {
    observer.start(commands, config, () => {})
    await vi.advanceTimersByTimeAsync(minutes * minute)
    observer.stop()
  }
  // The interval and the count outlive stop and start: 9 minutes are too few, 9 + 2 bring the
  // first report, and 40 more bring only the second.
  await play(9)
  expect(report).not.toHaveBeenCalled()
  await play(2)
  expect(report).toHaveBeenCalledOnce()
  await play(40)
  expect(report).toHaveBeenCalledTimes(2)
})
