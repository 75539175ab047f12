/*
 * Runs the token provider on a test phone, with a sandbox answering for the remote side. The first
 * test takes one service through its sources in turn: the phone's own id, the exchange at the
 * provider, the stored token, and nothing once privacy is no longer accepted. Its steps build on
 * each other, as each finds the token that the one before stored. The second test makes its own
 * instance, whose device check hasn't started yet.
 */
import { expect, test, vi } from 'vitest'
import { BrimloKeyValues } from '#app/arch/BrimloKeyValues.ts'
import { QztTokenProvider } from '#app/arch/QztTokenProvider.ts'
import { BrimloQztTokenProvider } from '#app/http/BrimloQztTokenProvider.ts'
import { platform } from '#app/platform/platform.ts'
import { startTestServices } from '#app/services/startTestServices.ts'
import { testPhone } from '#device/testPhone.ts'
import { Envelope } from '#sandbox/answers.ts'
import { testSandbox } from '#sandbox/testSandbox.ts'

test('the token comes from the phone, or from the provider, and the last good one stays', async () => {
  await using sandbox = await testSandbox()
  using _phone = testPhone({ provider: sandbox.provider })
  await startTestServices()
  const tokens = QztTokenProvider.get
  expect(await tokens.getQztToken()).toMatch(/^\w{32}$/)
  BrimloKeyValues.qztToken.remove()
  const findings = vi.spyOn(platform.sm_fraud, 'getDeviceId')
  const path = '/rc/box_data/callback'
  sandbox.answer('POST', path, ({ form }) => ({ brimlo_token: `for ${form.box_data?.length}` }))

  findings.mockResolvedValue('x'.repeat(999))
  // Both calls miss the cache and share one run of `reset`, so the phone is asked once.
  const [first, second] = await Promise.all([tokens.getQztToken(), tokens.getQztToken()])
  expect([first, second]).toEqual(['x'.repeat(999), 'x'.repeat(999)])
  expect(findings).toHaveBeenCalledTimes(1)
  // One character more than before: 999 still pass as a token, 1000 are sent to the provider as
  // findings.
  findings.mockResolvedValue('x'.repeat(1000))
  expect(await tokens.reset()).toBe('for 1000')
  // No id becomes an empty text, which is posted without `box_data`; hence "undefined" as its
  // length.
  findings.mockResolvedValue(null)
  expect(await tokens.reset()).toBe('for undefined')

  // A refused exchange answers nothing but leaves the stored token alone, so `getQztToken` still
  // finds it.
  sandbox.answer('POST', path, () => new Envelope('failed'))
  expect(await tokens.reset()).toBeUndefined()
  expect(await tokens.getQztToken()).toBe('for undefined')
  BrimloKeyValues.privacyStatus.set(false)
  findings.mockClear()
  expect([tokens.cachedQztToken, await tokens.getQztToken()]).toEqual([undefined, undefined])
  expect(findings).not.toHaveBeenCalled()
})

test('a device check that didn’t start is started again', async () => {
  using _phone = testPhone()
  await startTestServices()
  const tokens = new BrimloQztTokenProvider()
  // Fails once; the second `reset` can succeed only if the failed start wasn't remembered.
  vi.spyOn(platform.sm_fraud, 'create').mockRejectedValueOnce(new Error('No device check'))
  expect(await tokens.reset()).toBeUndefined()
  expect(await tokens.reset()).toMatch(/^\w{32}$/)
})
