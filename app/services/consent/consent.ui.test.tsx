/*
 * Answers the consent dialogs in a browser as a user would, by clicks and keys. Each test gets a
 * fresh page and key-value storage. The calls that ask are started without waiting, since they end
 * only with an answer; the test then acts on the dialog and checks what was accepted.
 */
import { beforeEach, expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import { KeyValueStorage } from '#app/arch/KeyValueStorage.ts'
import { PlatformKeyValue } from '#app/arch/PlatformKeyValue.ts'
import { ensurePrivacyPolicyAccepted, privacyAccepted } from '#app/arch/privacy.ts'
import { serviceLocator } from '#app/arch/serviceLocator.ts'
import { ValueNotifier } from '#app/arch/ValueNotifier.ts'
import { askForConsent } from '#app/services/consent/askForConsent.tsx'
import { showPrivacyPolicyDialogIfNotAccept } from '#app/services/consent/showPrivacyPolicyDialogIfNotAccept.tsx'
import { showTestPage, type TestPage } from '#app/ui/showTestPage.tsx'

const alert = page.getByRole('dialog')
/**
 * The match is exact because '同意' is also part of '不同意' and '去同意'.
 */
const button = (name: string) => alert.getByRole('button', { name, exact: true })

let app: TestPage
beforeEach(async () => {
  initTestLogger()
  app = await showTestPage(null)
  const storage = new PlatformKeyValue()
  // Registered before it is initialised, and anew for each test, so that no test inherits the
  // storage object of another.
  serviceLocator.registerSingletonOverride(KeyValueStorage, storage)
  await storage.initialize()
})

test('only the user’s consent ends the question; reading a policy doesn’t', async () => {
  void askForConsent(app.stack)
  // Starts waiting before the user has agreed; the click on '同意' has to release it.
  const consent = ensurePrivacyPolicyAccepted()
  await alert.getByRole('link', { name: '《隐私政策》' }).click()
  const url = 'https://acc.brimlo.test/account/privacy_introduce/?type=2'
  const details = JSON.stringify({ url, how: 'external' })
  await expect
    .poll(() => app.owner('view'))
    .toMatchObject({ acts: [{ what: 'launcher.open', details }] })

  // Neither Escape nor a click beside the dialog may count as an answer.
  await userEvent.keyboard('{Escape}')
  await userEvent.click(document.body, { position: { x: 5, y: 5 } })
  await expect.element(alert).toBeVisible()
  expect(privacyAccepted()).toBe(false)

  await button('同意').click()
  await consent
  await expect.element(alert).not.toBeInTheDocument()
  // Once accepted, a new call has to return without a question, or the test would hang here.
  await ensurePrivacyPolicyAccepted()
})

test('who refuses leaves; a phone that keeps them says why they are asked, and asks again', async () => {
  void askForConsent(app.stack)
  await button('退出APP').click()
  await expect.element(alert.getByText('如您不同意')).toBeVisible()
  // This leads back to the first question and isn't yet the consent itself, as the last check
  // shows.
  await button('去同意').click()
  await expect.element(alert.getByText('点击查看完整')).toBeVisible()
  expect(privacyAccepted()).toBe(false)
})

test('a login asks for the agreement that the user hasn’t ticked', async () => {
  const agreed = new ValueNotifier(false)
  const carrier = { title: '认证服务条款', url: 'https://carrier.test/terms' }
  const ask = () => showPrivacyPolicyDialogIfNotAccept(app.page, [carrier], agreed)

  const refused = ask()
  // The login adds the carrier's terms to the application's own two policies, in one sentence.
  await expect.element(alert).toHaveTextContent('《用户协议》、《隐私政策》和《认证服务条款》')
  await button('不同意').click()
  await refused
  expect(agreed.value).toBe(false)

  const accepted = ask()
  // The refused dialog may still be on the page, so `last()` picks the newer one.
  await button('同意').last().click()
  await accepted
  expect(agreed.value).toBe(true)
  // The box is ticked now, so this has to end without anyone answering.
  await ask()
})
