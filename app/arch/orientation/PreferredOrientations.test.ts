/*
 * Checks on a test phone how leases stack up and how changes made at once are merged. Instances of
 * their own keep the tests apart from the shared one.
 */
import { expect, test } from 'vitest'
import { PreferredOrientations } from '#app/arch/orientation/PreferredOrientations.ts'
import { testPhone } from '#device/testPhone.ts'

test('the newest lease decides, then the one below it, then what holds without any', async () => {
  using phone = testPhone()
  const orientations = new PreferredOrientations()
  await orientations.set(['landscapeRight'])
  const lower = orientations.acquire()
  const upper = orientations.acquire()
  const isTurned = () => phone.owner.metrics.orientation
  expect(isTurned()).toBe('landscapeRight')

  await upper.set(['portraitUp'])
  await orientations.set(['landscapeLeft'])
  // Neither the new base nor the lower lease may show through while `upper` is held.
  await expect(lower.set(['landscapeLeft'])).rejects.toThrow('方向容器已失去所有权')
  expect(isTurned()).toBe('portraitUp')

  await upper.release()
  // `lower` copied landscapeRight from the base when it was acquired, so the later change to
  // landscapeLeft doesn't affect it.
  expect([isTurned(), lower.isCurrent]).toEqual(['landscapeRight', true])
  // A second release finds nothing to remove and changes nothing.
  await upper.release()
  await lower.release()
  expect([isTurned(), lower.isCurrent]).toEqual(['landscapeLeft', false])
  await orientations.set([])
  expect(isTurned()).toBe('portraitUp')
})

test('of several changes at once only the last reaches the phone', async () => {
  using phone = testPhone()
  const orientations = new PreferredOrientations()
  const turns: string[] = []
  phone.owner.listen('metrics', ({ orientation }) => turns.push(orientation))
  const lease = orientations.acquire()
  await Promise.all([
    lease.set(['landscapeLeft']),
    lease.set(['portraitUp']),
    lease.set(['landscapeRight']),
  ])
  // All three calls are counted before the first queued change runs, so the first two see a newer
  // one and skip the phone.
  expect(turns).toEqual(['landscapeRight'])
})
