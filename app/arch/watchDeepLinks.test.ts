/*
 * Runs `watchDeepLinks` against a test phone, through a watcher that is dropped at once, one that
 * stays and one that comes later.
 */
import { expect, test, vi } from 'vitest'
import { watchDeepLinks } from '#app/arch/watchDeepLinks.ts'
import { platform } from '#app/platform/platform.ts'
import { testPhone } from '#device/testPhone.ts'

test('tells once of the link that started the application, and of those that follow', async () => {
  using phone = testPhone()
  const start = `brimloacc://${encodeURIComponent('{"app_id":"1"}')}`
  phone.owner.openLink(start)
  const opened: string[] = []
  const open = (link: string) => {
    opened.push(link)
  }
  // Stopped before its timer fires, this one never subscribes, so the starting link is left for
  // the next.
  watchDeepLinks(open)()
  const stop = watchDeepLinks(open)
  await vi.waitFor(() => expect(opened).toEqual([start]))

  phone.owner.openLink('brimloacc://next')
  await vi.waitFor(() => expect(opened).toEqual([start, 'brimloacc://next']))

  stop()
  // The phone has heard of it once it answers the next call.
  await platform.info.provider()
  // Opened while nobody watches, the link is kept for the watcher that comes next, and the stopped
  // one doesn't hear of it.
  phone.owner.openLink('brimloacc://waits')
  const later: string[] = []
  const stopLater = watchDeepLinks((link) => later.push(link))
  await vi.waitFor(() => expect(later).toEqual(['brimloacc://waits']))
  expect(opened).toHaveLength(2)
  stopLater()
})
