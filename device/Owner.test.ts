/*
 * Plays the owner of a test phone and checks what the application notices through `platform`.
 * Events go to whoever listens, a link that comes too early is kept for the first listener, and
 * permissions depend on both the owner's decision and an earlier question.
 */
import { once } from 'node:events'
import { expect, test, vi } from 'vitest'
import { closeHandle, openHandle, platform } from '#app/platform/platform.ts'
import { startApplication, testPhone } from '#device/testPhone.ts'

test('the application hears what the owner does, as long as it listens', async () => {
  using phone = testPhone()
  const { owner } = phone
  const { connectivity, lifecycle, links, screen } = platform
  const heard: unknown[][] = []
  const hear =
    (name: string) =>
    (...values: unknown[]) => {
      heard.push([name, ...values])
    }
  const handles = {
    state: openHandle({ changed: hear('state') }),
    back: openHandle({ back: hear('back') }),
    network: openHandle({ changed: hear('network') }),
    links: openHandle({ link: hear('link'), pushPayload: hear('push') }),
    metrics: openHandle({ changed: hear('metrics') }),
    keyboard: openHandle({ height: hear('keyboard') }),
  }
  await lifecycle.watch(handles.state)
  await lifecycle.watchBack(handles.back)
  await connectivity.watch(handles.network)
  await links.watch(handles.links)
  await screen.watchMetrics(handles.metrics)
  await screen.watchKeyboard(handles.keyboard)

  owner.setLifecycle('paused')
  owner.pressBack()
  // No connection at all is reported as `['none']`, never as an empty list.
  owner.connect([])
  owner.openLink('brimloacc://%7B%7D')
  // Only posts the notification; the payload is heard after the tap.
  owner.receivePush({ id: 7, title: 'News', text: 'Read' }, '{"a":1}')
  owner.tap(7)
  // Heard twice, as new metrics and then as a height, which makes seven entries in all.
  owner.showKeyboard(300)
  await vi.waitUntil(() => heard.length === 7)
  expect(heard).toEqual([
    ['state', 'paused'],
    ['back'],
    ['network', ['none']],
    ['link', 'brimloacc://%7B%7D'],
    ['push', '{"a":1}'],
    ['metrics', await screen.metrics()],
    ['keyboard', 300],
  ])
  expect((await screen.metrics()).viewInsets.bottom).toBe(300)

  // Closed handles must also take their listeners off the owner, or `eventNames` would still list
  // them.
  for (const handle of Object.values(handles)) closeHandle(handle)
  await vi.waitUntil(() => owner.eventNames().length === 0)
})

test('what comes before the application listens reaches it once', async () => {
  using phone = testPhone()
  // Nobody listens yet, so `hand` keeps the text until `take` fetches and deletes it.
  phone.owner.openLink('brimloacc://start')
  const listen = async () => {
    const link = vi.fn()
    await platform.links.watch(openHandle({ link, pushPayload: () => {} }))
    return link
  }
  const link = await listen()
  await vi.waitFor(() => expect(link).toHaveBeenCalledExactlyOnceWith('brimloacc://start'))

  startApplication(phone)
  const next = await listen()
  phone.owner.openLink('brimloacc://next')
  await vi.waitFor(() => expect(next).toHaveBeenCalledExactlyOnceWith('brimloacc://next'))
  // The first application's listener must not hear the link meant for the second.
  expect(link).toHaveBeenCalledOnce()
})

test('the application is given what the owner allows', async () => {
  using phone = testPhone()
  const { notifications, permissions } = platform
  // The owner allows everything by default, but a permission counts as granted only once it has
  // been asked for.
  expect(await permissions.status('camera')).toBe('denied')
  expect(await permissions.request('camera')).toBe('granted')
  // Takes back what was granted: asking again doesn't change the owner's decision.
  phone.owner.allow('camera', false)
  expect(await permissions.request('camera')).toBe('denied')
  expect(await notifications.enabled()).toBe(false)
  await permissions.request('notification')
  expect(await notifications.enabled()).toBe(true)
})

test('an application that ends itself leaves the screen', async () => {
  using phone = testPhone()
  // Listens before the call, since an `exit` that comes earlier would be missed.
  const left = once(phone.owner, 'exit')
  await platform.lifecycle.exit()
  await left
  await expect(platform.info.package()).rejects.toMatchObject({ code: 'disconnected' })
})
