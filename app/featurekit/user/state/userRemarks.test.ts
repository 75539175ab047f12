/*
 * Follows the remarks on friends through login, editing, a change of user and a lost connection,
 * against a sandbox that plays the server. The remark of one friend is read through a provider of
 * its own, while changes and reloads go through the notifier that holds them all.
 */
import { expect, test, vi } from 'vitest'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import { userRemark, userRemarks } from '#app/featurekit/user/state/userRemarks.ts'
import { startTestServices } from '#app/services/startTestServices.ts'
import { testPhone } from '#device/testPhone.ts'
import { Envelope } from '#sandbox/answers.ts'
import { testSandbox } from '#sandbox/testSandbox.ts'

const friend = { userId: 21840402 }

test('remarks load at the first need, change, and never reach the next user', async () => {
  await using sandbox = await testSandbox()
  using _ = testPhone({ provider: sandbox.provider })
  await startTestServices()
  const container = new ProviderContainer()
  container.hold(userRemark(friend))
  const remark = () => container.read(userRemark(friend))
  expect(remark()).toBeUndefined()

  const { brimlo_id, pkey } = sandbox.login
  await IBrimloAuthService.get.login(brimlo_id, pkey)
  await vi.waitFor(() => expect(remark()).toBe('阿泽（大学室友）'))

  const remarks = container.notifier(userRemarks())
  expect(await remarks.updateUserRemark('阿泽', '21840402')).toBe(true)
  expect(remark()).toBe('阿泽')
  sandbox.answer('POST', '/friend/remark/edit', () => new Envelope('failed'))
  // A refused edit answers false and must leave the earlier remark in place.
  expect(await remarks.updateUserRemark('', '21840402')).toBe(false)
  expect(remark()).toBe('阿泽')

  let answer = () => {}
  const late = new Promise<object>((resolve) => {
    answer = () => resolve({ remark_map: { 21840402: '别人起的名字' } })
  })
  // The first request gets the answer that is held back, the one after it an empty object, so the
  // order of requests matters.
  const answers = [late, {}]
  const handle = () => answers.shift()
  sandbox.answer('GET', '/friend/remark/map', { login: false, handle })
  const loading = remarks.refresh()
  // Waits until the refresh has taken the late answer. If the login came sooner, its own request
  // could take that answer instead.
  await vi.waitFor(() => expect(answers).toHaveLength(1))
  await IBrimloAuthService.get.login('7', 'another key')
  expect(remark()).toBeUndefined()
  // The old user's answer arrives only now, after the switch, and must not appear for the new one.
  answer()
  await loading
  expect(remark()).toBeUndefined()
})

test('after a failure whoever asks next has them loaded again', async () => {
  await using sandbox = await testSandbox()
  using phone = testPhone({ provider: sandbox.provider })
  await startTestServices()
  const { brimlo_id, pkey } = sandbox.login
  await IBrimloAuthService.get.login(brimlo_id, pkey)
  const container = new ProviderContainer()
  phone.owner.connect([])
  // Without a network the first load must fail before the second half can show a recovery.
  await expect(container.notifier(userRemarks()).settled()).rejects.toThrow()

  phone.owner.connect(['wifi'])
  // Nothing calls refresh here: asking for the remark has to be enough to start another load.
  container.hold(userRemark(friend))
  await vi.waitFor(() => expect(container.read(userRemark(friend))).toBe('阿泽（大学室友）'))
})
