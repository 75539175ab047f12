/*
 * Calls the handler directly with method names and JSON params, then checks what reached the log
 * and the two spied callbacks.
 */
import { expect, test, vi } from 'vitest'
import { answerWorker } from '#app/accelerator/engine/vpn/answerWorker.ts'
import { initTestLogger } from '#app/arch/initTestLogger.ts'

test('the worker’s lines come into the log, and wrong calls fail', async () => {
  const log = initTestLogger()
  const calls = { established: vi.fn(), failed: vi.fn() }
  const answer = answerWorker(calls)
  await answer('log', { level: 4000, message: 'slow', stackTrace: 'at worker' })
  // 1234 is no key of the level table, so the line is logged as 'i'; the blank stack trace counts
  // as none.
  await answer('log', { level: 1234, message: 'odd', stackTrace: ' ' })
  await answer('service_errored', { reason: 'no route' })
  expect(log).toMatchObject([
    { level: 'w', message: 'slow', stack: 'at worker' },
    { level: 'i', message: 'odd', stack: undefined },
    { level: 'e', message: 'VPN Service Error: no route' },
  ])
  expect(calls.failed).toHaveBeenCalledOnce()

  await expect(answer('log', undefined)).rejects.toThrow('"level" is missing')
  await expect(answer('established', { at: 'now' })).rejects.toThrow('"at"')
  await expect(answer('launch', undefined)).rejects.toThrow('Unknown method: launch')
  // Params are parsed before the callback runs, so the bad `at` never reached it.
  expect(calls.established).not.toHaveBeenCalled()
})
