/*
 * Tries the two logins that lean on others: WeChat's, with the sandbox answering its web requests,
 * and the carrier's check of the phone number. The test phone's owner decides what is installed
 * and allowed, so each test goes from refusal to success and on to a later failure.
 */
import { expect, test } from 'vitest'
import { AbortLoginException, askWeChatAccount } from '#app/services/auth/askWeChatAccount.ts'
import { FvverifyPlugin } from '#app/services/auth/FvverifyPlugin.ts'
import { startTestServices } from '#app/services/startTestServices.ts'
import { testPhone } from '#device/testPhone.ts'
import { PlainAnswer } from '#sandbox/answers.ts'
import { testSandbox } from '#sandbox/testSandbox.ts'

test('WeChat says who the user is, if they want that', async () => {
  await using sandbox = await testSandbox()
  using phone = testPhone({ provider: sandbox.provider })
  const log = await startTestServices()
  await expect(askWeChatAccount()).rejects.toThrow('请先安装微信')
  // With the app installed the login gets as far as the question for consent, which the owner
  // declines.
  phone.owner.install('com.tencent.mm')
  phone.owner.allow('weChatLogin', false)
  await expect(askWeChatAccount()).rejects.toBeInstanceOf(AbortLoginException)

  phone.owner.allow('weChatLogin', true)
  const account = {
    open_id: 'open-7Kq2mZ',
    wechat_id: 'union-7Kq2mZ',
    access_token: expect.stringMatching(/^token-for-/),
  }
  const profile = { avatar: '', name: '夜航的猫', gender: 'female' }
  expect(await askWeChatAccount()).toEqual({ ...account, ...profile })

  // Only the profile fails now. The login still succeeds, with the name and avatar unknown.
  sandbox.answer('GET', '/sns/userinfo', () => new PlainAnswer(500))
  const unknown = { avatar: null, name: null, gender: 'male' }
  expect(await askWeChatAccount()).toEqual({ ...account, ...unknown })
  // The one error is that of the profile; turning back earlier logged none.
  expect(log.filter(({ level }) => level === 'e')).toHaveLength(1)
  // The status is fine, but the body has neither `openid` nor `access_token`, and that ends the
  // login.
  sandbox.answer('GET', '/sns/oauth2/access_token', () => new PlainAnswer(200, '{"errcode":-1}'))
  await expect(askWeChatAccount()).rejects.toThrow('微信登录失败')
})

test('the carrier vouches for the phone’s number once it may', async () => {
  using phone = testPhone()
  const refused = { ret: null, err: expect.objectContaining({ message: expect.any(String) }) }
  await FvverifyPlugin.registerSDK()
  // The kit is registered, but the user's agreement hasn't been passed on yet.
  expect(await FvverifyPlugin.preVerify()).toEqual(refused)
  await FvverifyPlugin.submitPrivacyGrantResult()
  const { ret } = await FvverifyPlugin.preVerify()
  expect(ret).toMatchObject({ securityPhone: expect.stringContaining('****') })
  expect((await FvverifyPlugin.verify()).ret).toEqual({
    token: expect.any(String),
    opToken: expect.any(String),
    operator: expect.any(String),
  })
  // A permission taken back later counts as well: the answer is a refusal, not an exception.
  phone.owner.allow('phoneNumber', false)
  expect(await FvverifyPlugin.verify()).toEqual(refused)
})
