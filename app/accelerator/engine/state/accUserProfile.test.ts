/*
 * Follows the signed-in user's profile through storage, network and changes of login, and checks
 * the setting for two channels at the end. The sandbox supplies the answers, some of them delayed
 * or broken, while the tests look at the notifier, the user info derived from it and the files on
 * the phone. A stored profile is shown first and then replaced by the provider's, so several
 * checks wait for the second value.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { getDomainAndRoute, getGameDetailsV2 } from '#app/accelerator/engine/data/accRepository.ts'
import { startTestAccelerator } from '#app/accelerator/engine/startTestAccelerator.ts'
import {
  accPreferences,
  saveDoubleAssurance,
} from '#app/accelerator/engine/state/accPreferences.ts'
import { accUserProfile } from '#app/accelerator/engine/state/accUserProfile.ts'
import { unwrap } from '#app/arch/Either.ts'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import { platform } from '#app/platform/platform.ts'
import { brimloUserInfoController } from '#app/services/auth/brimloUserInfoController.ts'
import { toast } from '#app/ui/overlay/toast.tsx'
import { testPhone } from '#device/testPhone.ts'
import { Envelope, PlainAnswer } from '#sandbox/answers.ts'
import { testSandbox } from '#sandbox/testSandbox.ts'

const accountPath = '/account/acc_info'

async function prepare() {
  const sandbox = await testSandbox()
  onTestFinished(() => sandbox[Symbol.asyncDispose]())
  const phone = testPhone({ provider: sandbox.provider })
  onTestFinished(() => phone[Symbol.dispose]())
  // Stubbed, so that a warning raised during a test resolves at once.
  vi.spyOn(toast, 'warning').mockResolvedValue()
  const started = await startTestAccelerator(sandbox.login)
  const asked = () => sandbox.requests.filter(({ path }) => path === accountPath).length
  const answer = (nickname: string) =>
    sandbox.answer('GET', accountPath, () => ({ profile: { nickname } }))
  return { sandbox, asked, answer, ...started }
}

/**
 * There is one file for each user, named after the id, so the names tell whose profiles are kept.
 */
async function storedProfiles(): Promise<string[]> {
  const { cache } = await platform.files.folders()
  const files = await platform.files.list(`${cache}/acc_profiles`)
  return files.map(({ name }) => name)
}

test('the profile is there at once from the second time on, and soon up to date', async () => {
  const { container, answer, log, sandbox } = await prepare()
  const { nickname, vipInfo } = await container.notifier(accUserProfile()).settled()
  expect([nickname, vipInfo?.isVip]).toEqual(['林间有鹿', true])
  expect(container.read(brimloUserInfoController())).toMatchObject({ username: '林间有鹿' })

  // A blank name differs from the stored one, which makes the stored and the fetched profile
  // distinguishable below.
  answer(' ')
  const again = new ProviderContainer()
  const profile = again.notifier(accUserProfile())
  expect(await profile.settled()).toMatchObject({ nickname: '林间有鹿' })
  await vi.waitFor(() => expect(profile.state.value?.nickname).toBe(' '))
  // For the rest of the application a blank name and a missing avatar both become "-".
  expect(again.read(brimloUserInfoController())).toMatchObject({ username: '-', avatar: '-' })

  // What the user sees stays when it can't be brought up to date.
  sandbox.answer('GET', accountPath, () => null)
  await expect(profile.refresh()).rejects.toThrow('Failed to fetch user profile')
  // The failed refresh rejects for its caller, but the state remains "data" with the last value.
  expect(profile.state).toMatchObject({ status: 'data', value: { nickname: ' ' } })

  const { cache } = await platform.files.folders()
  const path = `${cache}/acc_profiles/${sandbox.login.brimlo_id}`
  // Unreadable JSON is treated like no stored profile: the failure is logged and settled() waits
  // for the provider's answer instead.
  await platform.files.writeText(path, '{')
  answer('小林')
  const repaired = new ProviderContainer().notifier(accUserProfile())
  expect(await repaired.settled()).toMatchObject({ nickname: '小林' })
  expect(log.map(({ message }) => message)).toContain('The stored profile could not be read')
})

// Only the broken network is tried again, three requests in all. A refusal or an answer without a
// profile is final after the first.
test.each([
  ['a broken network', 3, () => new PlainAnswer(502)],
  ['a refusal', 1, () => new Envelope('expired')],
  ['an answer without a profile', 1, () => ({})],
])('%s is asked %i times', async (_, times, answer) => {
  const { sandbox, container, asked } = await prepare()
  // Only setTimeout is faked, and its clock advances by itself, so timers still fire without the
  // test stepping them. The real ones must return afterwards, or later tests would run on the fake
  // clock.
  vi.useFakeTimers({ toFake: ['setTimeout'], shouldAdvanceTime: true, advanceTimeDelta: 400 })
  onTestFinished(() => {
    vi.useRealTimers()
  })
  sandbox.answer('GET', accountPath, answer)
  await expect(container.notifier(accUserProfile()).settled()).rejects.toThrow()
  expect(asked()).toBe(times)
})

test('one user’s profile never becomes another’s', async () => {
  const { sandbox, container, answer, asked } = await prepare()
  const { brimlo_id, pkey } = sandbox.login
  const auth = IBrimloAuthService.get
  const profile = container.notifier(accUserProfile())
  await profile.settled()
  // The file may be written after settled() has resolved, hence the wait.
  await vi.waitFor(async () => expect(await storedProfiles()).toEqual([brimlo_id]))

  // The provider takes its time, and the user signs out.
  let respond = () => {}
  sandbox.answer('GET', accountPath, async () => {
    await new Promise<void>((resolve) => {
      respond = resolve
    })
    return { profile: { nickname: 'too late' } }
  })
  const late = profile.refresh()
  // The second request must be under way before the user signs out; otherwise there would be no
  // late answer to test.
  await vi.waitFor(() => expect(asked()).toBe(2))
  await auth.logout()
  // Signing out drops the value at once, although the request is still open.
  await expect(profile.settled()).rejects.toThrow('未登录')
  expect(profile.state.value).toBeUndefined()

  // The next user's own request fails, so a profile that shows up now could only be the late one.
  sandbox.answer('GET', accountPath, () => new Envelope('failed'))
  await auth.login('7', pkey)
  // The first user's answer arrives while user 7 is signed in. The refresh must reject instead of
  // storing or showing it.
  respond()
  await expect(late).rejects.toThrow('Somebody else has signed in')
  await expect(profile.settled()).rejects.toThrow('Failed to fetch user profile')
  expect(profile.state.value).toBeUndefined()
  // The id already belongs to the new user, and the name is empty instead of the former user's.
  expect(container.read(brimloUserInfoController())).toMatchObject({ userId: '7', username: '' })
  // The first user's file is gone since the sign-out, and the late answer has not brought it back.
  expect(await storedProfiles()).toEqual([])

  answer('阿七')
  await auth.logout()
  await auth.login('../7', pkey)
  expect(await profile.settled()).toMatchObject({ nickname: '阿七' })
  // Dots and the slash are escaped, so an id such as "../7" names a file inside acc_profiles and
  // not a path that leads out of it.
  await vi.waitFor(async () => expect(await storedProfiles()).toEqual(['%2E%2E%2F7']))
})

test('both channels are used until the provider knows better', async () => {
  const { sandbox } = await prepare()
  const path = '/proxy/mobile/upload_user_info/'
  const undo = sandbox.answer('POST', path, () => new Envelope('failed'))
  await expect(saveDoubleAssurance(false)).rejects.toThrow('上传双通道极速模式失败')
  // The refused upload leaves the switch at its default, since the preference is written only
  // after the provider agreed.
  expect(accPreferences.doubleAssurance.value).toBe(true)
  undo()
  await saveDoubleAssurance(false)
  expect(accPreferences.doubleAssurance.value).toBe(false)
  const game = unwrap(await getGameDetailsV2('20101'))?.accInfo
  const routes = unwrap(await getDomainAndRoute(game?.accId, game?.defaultRegionId))
  // Read from the provider's routes and not from the phone, which shows that the upload took
  // effect there as well.
  expect(routes?.doubleAssurance).toBe(false)
})
