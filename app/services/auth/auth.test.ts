/*
 * Follows logins and logouts through the auth service, from the stored values to the native side,
 * the cookies and the events. The services are started on a test phone, in the first test together
 * with a sandbox that records the requests. One observer collects the events for the whole file.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { AppEvent, registerAppEventObserver } from '#app/arch/AppEvent.ts'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import { cookieJar } from '#app/http/cookies.ts'
import { platform } from '#app/platform/platform.ts'
import { brimloUserInfoController } from '#app/services/auth/brimloUserInfoController.ts'
import { startTestServices } from '#app/services/startTestServices.ts'
import { startApplication, testPhone } from '#device/testPhone.ts'
import { testSandbox } from '#sandbox/testSandbox.ts'

const page = new URL('https://acc.brimlo.test/')

const events: AppEvent[] = []
registerAppEventObserver({ onAppEvent: (event) => void events.push(event) })
beforeEach(() => {
  // Emptied in place, because the observer keeps pushing into this same array.
  events.length = 0
})

test('a login lasts until the logout, which leaves nothing behind', async () => {
  await using sandbox = await testSandbox()
  using phone = testPhone({ provider: sandbox.provider })
  const firstLog = await startTestServices()
  const { brimlo_id, pkey } = sandbox.login
  await IBrimloAuthService.get.login(brimlo_id, pkey)

  // Starts the application again on the same phone, so the login that `auth` shows below has to
  // come from what was stored.
  startApplication(phone)
  const log = await startTestServices()
  const auth = IBrimloAuthService.get
  expect(auth).toMatchObject({ brimloId: brimlo_id, pkey, hasLoggedIn: true })

  await cookieJar.save(page, ['session=1'])
  await auth.logout()
  // Nobody is signed in any more, so this sends no request but still triggers the event: one
  // logout below, yet two `loggedOut`.
  await auth.logout()
  const logouts = sandbox.requests.filter(({ path }) => path === '/account/logout')
  // The request still carries the user's id, which shows that it went out before the values were
  // removed.
  expect(logouts.map(({ user }) => user?.brimlo_id)).toEqual([brimlo_id])
  expect(auth).toMatchObject({ brimloId: '-1', hasLoggedIn: false })
  expect(await cookieJar.load(page)).toEqual([])
  expect(Object.keys(phone.preferences.value)).not.toContain('pkey')
  expect(events).toEqual([AppEvent.loggedIn, AppEvent.loggedOut, AppEvent.loggedOut])
  // The key must not turn up in the log of either start.
  expect(JSON.stringify([firstLog, log])).not.toContain(pkey)
})

test('a phone that doesn’t follow lets nobody in, but everybody out', async () => {
  using phone = testPhone()
  await startTestServices()
  const auth = IBrimloAuthService.get
  const follow = vi.spyOn(platform.brimlo_security, 'androidResetDeviceIdAndBrimloId')
  // From here on the phone refuses each binding, unless a single answer is queued before it.
  follow.mockResolvedValue(false)
  const failure = '重置deviceId和brimloId失败'

  await expect(auth.login('7', 'key')).rejects.toThrow(failure)
  // Binding comes first in `login`, so its failure leaves nothing stored.
  expect(auth.hasLoggedIn).toBe(false)

  // Lets only the next login through; the logout after it meets the refusal again.
  follow.mockResolvedValueOnce(true)
  await auth.login('7', 'key')
  await cookieJar.save(page, ['session=1'])
  // The failure reaches the caller, but only after the key and cookies are gone and the event has
  // been triggered.
  await expect(auth.logout({ needTriggerLogoutApi: false })).rejects.toThrow(failure)
  expect(Object.keys(phone.preferences.value)).not.toContain('pkey')
  expect(await cookieJar.load(page)).toEqual([])
  expect(events).toEqual([AppEvent.loggedIn, AppEvent.loggedOut])
})

test('the signed-in user’s record follows logins, changes and the logout', async () => {
  using _ = testPhone()
  await startTestServices()
  const auth = IBrimloAuthService.get
  const users = new ProviderContainer().notifier(brimloUserInfoController())
  expect(users.state).toBeUndefined()

  await auth.login('7', 'key')
  users.updateUserInfo({ username: '小林', avatar: 'https://img.brimlo.test/7.png' })
  // A blank name counts as not given and keeps the old one, while a signature may be emptied.
  users.updateUserInfo({ username: ' ', signature: '' })
  expect(users.state).toMatchObject({
    userId: '7',
    username: '小林',
    avatar: 'https://img.brimlo.test/7.png',
    signature: '',
  })

  await auth.login('8', 'other key')
  // The second login removed the stored record, so only the new id is known and the name of user 7
  // is gone.
  expect(users.state).toMatchObject({ userId: '8', username: '' })
  await auth.logout({ needTriggerLogoutApi: false })
  expect(users.state).toBeUndefined()
})
