/*
 * Checks that tasks on overlapping paths run in the order they came, even after failures.
 */
import { expect, test } from 'vitest'
import { PathQueue } from '#device/PathQueue.ts'

test('keeps the order of 20,000 tasks at once, apart from those that touch other files', async () => {
  const queue = new PathQueue('/files')
  const paths = ['/files/a/b', '/files/a', '/files/a/b/c']
  const ran: number[] = []
  // Never ends, so the test would hang if tasks on a sibling path waited for it.
  void queue.run(['/files/slow'], () => new Promise(() => {}))
  const tasks = Array.from({ length: 20_000 }, (_, at) =>
    queue.run([paths[at % 3] as string], async () => {
      ran.push(at)
      if (at % 1000 === 0) throw new Error('A task that fails holds up nobody')
    }),
  )
  await Promise.allSettled(tasks)
  expect(ran).toEqual([...tasks.keys()])
})
