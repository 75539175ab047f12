/*
 * Runs the queue on a real path of the test phone, with a mocked sender and a check that refuses
 * the id `unknown`. The tests look at what was sent and at what is left in the file after a
 * failure, a crash, a write during a report and too much growth.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import type { LogEntry } from '#app/arch/logger.ts'
import type { JsonMap } from '#app/arch/records/readJson.ts'
import { platform } from '#app/platform/platform.ts'
import { TrackingQueue } from '#app/tracker/TrackingQueue.ts'
import { startApplication, testPhone } from '#device/testPhone.ts'

const path = '/cache/queue.json'
const send = vi.fn<(records: readonly JsonMap[]) => Promise<void>>()
let log: LogEntry[]

beforeEach(() => {
  send.mockReset().mockResolvedValue()
  log = initTestLogger()
})

/**
 * Each queue starts with fresh memory on the same file, as after a new start of the process.
 */
function makeQueue(): TrackingQueue {
  const check = ({ id }: JsonMap) => {
    if (id === 'unknown') throw new Error('No such event')
  }
  return new TrackingQueue({ file: 'queue.json', check, send })
}

test('a batch leaves whole and once, or stays as it is', async () => {
  using _ = testPhone()
  const queue = makeQueue()
  await queue.report()
  expect(send).not.toHaveBeenCalled()

  // The first id contains the separator itself; `write` escapes its `<`, so the file isn't split
  // there.
  const ids = ['a<brimlo-separator>\n', 'unknown', 'b']
  for (const id of ids) await queue.write({ id })
  const written = await platform.files.readText(path)
  send.mockRejectedValueOnce(new Error('offline'))
  await queue.report()
  expect(await platform.files.readText(path)).toBe(written)

  // The first report sends the batch and empties the file, so the second finds nothing to send.
  // `slice(1)` skips the call that failed.
  await queue.report()
  await queue.report()
  expect(send.mock.calls.slice(1)).toEqual([[[{ id: ids[0] }, { id: 'b' }]]])
})

test('what a crash cut short costs only itself', async () => {
  using phone = testPhone()
  await makeQueue().write({ id: 'before' })
  // Half a record with no separator behind it. A new queue puts a separator before its first
  // record, so only this piece fails to decode.
  await platform.files.appendText(path, '{"id":"c')

  startApplication(phone)
  const queue = makeQueue()
  await queue.write({ id: 'after' })
  await queue.report()
  expect(send).toHaveBeenCalledWith([{ id: 'before' }, { id: 'after' }])
})

test('what is written during a report waits for its end, and for the next one', async () => {
  using _ = testPhone()
  const queue = makeQueue()
  const steps: string[] = []
  send.mockImplementation(async (records) => {
    // Awaiting this write would never end: it waits for the report, which waits for this function.
    void queue.write({ id: 'late' }).then(() => steps.push('written'))
    void queue.report()
    await platform.files.stat(path)
    steps.push(`sent ${records.length}`)
  })
  // Neither write is awaited, as turns are taken in the order of the calls.
  void queue.write({ id: 'a' })
  void queue.write({ id: 'b' })
  await queue.report()
  await vi.waitFor(() => expect(steps).toEqual(['sent 2', 'written']))
  expect(log.map(({ message }) => message)).toContain('Already reporting')
  expect(await platform.files.readText(path)).toBe('{"id":"late"}<brimlo-separator>\n')
})

test('a file that has grown beyond 30 MiB is given up', async () => {
  using _ = testPhone()
  // 31,457,260 letters and 28 characters around them make 31,457,288 bytes, 8 more than the limit
  // of 31,457,280.
  const record = `${JSON.stringify({ id: 'x'.repeat(31_457_260) })}<brimlo-separator>\n`
  await platform.files.writeText(path, record)
  const queue = makeQueue()
  await queue.report()
  expect(log.map(({ message }) => message)).toEqual([
    `Deleted large cached tracker file: ${path}, size: ${record.length} bytes`,
  ])
  await queue.write({ id: 'new' })
  await queue.report()
  expect(send).toHaveBeenCalledExactlyOnceWith([{ id: 'new' }])
})
