/*
 * Runs the provider's client against a sandbox server and a test phone, to check how statuses that
 * need the user are settled. The sandbox answers with a status, settleStatus passes it to the
 * matching handler, and the call's result shows the verdict: sent again, aborted or failed.
 * BrimloAlert.show is mocked, so no dialog waits for a person.
 */
import { expect, test, vi } from 'vitest'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { IBrimloRouteNavigator } from '#app/arch/IBrimloRouteNavigator.ts'
import { serviceLocator } from '#app/arch/serviceLocator.ts'
import { brimloApiClient, initHttpService } from '#app/http/clients.ts'
import { loginStatusHandler } from '#app/services/auth/loginStatusHandler.ts'
import { startTestServices } from '#app/services/startTestServices.ts'
import { BrimloAlert } from '#app/ui/overlay/BrimloAlert.tsx'
import { testPhone } from '#device/testPhone.ts'
import { Envelope } from '#sandbox/answers.ts'
import { testSandbox } from '#sandbox/testSandbox.ts'

test('an alert waits for the user, who sends the request again or ends it', async () => {
  await using sandbox = await testSandbox()
  using _phone = testPhone({ provider: sandbox.provider })
  await startTestServices()
  const alert = { alert_msg: '确定购买？', confirm_btn: '好', cancel_btn: ' ' }
  const bought: unknown[] = []
  sandbox.answer('POST', '/buy/', ({ query, form }) => {
    // Only the request sent again carries alert_retry, so bought counts confirmed purchases and
    // not first attempts.
    if (!query.alert_retry) return new Envelope('alert', { result: alert })
    bought.push(form)
    return 'done'
  })
  const show = vi.spyOn(BrimloAlert, 'show')
  const buy = () => brimloApiClient.postResult('/buy/', { id: 1 }, { options: { encrypt: 'aes' } })

  // Here the user agrees, through onConfirm. The blank cancel_btn must arrive as undefined, and
  // bought must still be empty while the alert is open.
  show.mockImplementationOnce((title, { onConfirm, cancelText, contentWidget } = {}) => {
    expect([title, contentWidget, cancelText, bought]).toEqual([
      '提示',
      '确定购买？',
      undefined,
      [],
    ])
    return new Promise((resolve) => onConfirm?.(resolve as (result: unknown) => void))
  })
  expect(await buy()).toMatchObject({ value: { status: 'ok', result: 'done' } })
  // An alert that ends with undefined counts as a refusal: the call is aborted and bought keeps
  // its single entry. The id is '1' because a form carries numbers as text.
  show.mockResolvedValueOnce(undefined)
  expect(await buy()).toMatchObject({ error: { kind: 'aborted', serverStatus: 'alert' } })
  expect(bought).toEqual([{ id: '1' }])
})

test('a login that is missing or over is asked for once, however many requests need it', async () => {
  await using sandbox = await testSandbox()
  using _phone = testPhone({ provider: sandbox.provider })
  await startTestServices()
  initHttpService({ interceptors: [], statusHandlers: [loginStatusHandler] })
  const navigate = vi.fn(async () => {})
  const navigator = { navigate } as unknown as IBrimloRouteNavigator
  serviceLocator.registerSingletonOverride(IBrimloRouteNavigator, navigator)
  // This promise never settles, so the alert stays open while both requests run. They must end all
  // the same, and share the one alert.
  const show = vi.spyOn(BrimloAlert, 'show').mockReturnValue(new Promise(() => {}))
  // Without a login the sandbox answers 'login' itself; handle, and with it 'relogin', is reached
  // only after the login below.
  sandbox.answer('GET', '/mine/', { login: true, handle: () => new Envelope('relogin') })
  const ask = () => brimloApiClient.getModel('/mine/', String, { options: { showToast: false } })
  const askTwice = () => Promise.all([ask(), ask()])

  const missing = { error: { kind: 'aborted', serverStatus: 'login' } }
  expect(await askTwice()).toMatchObject([missing, missing])
  expect(show).toHaveBeenCalledTimes(1)

  await IBrimloAuthService.get.login(sandbox.login.brimlo_id, sandbox.login.pkey)
  const over = { error: { kind: 'serverDefined', serverStatus: 'relogin' } }
  // Both requests fail, yet the login page is opened only once.
  expect(await askTwice()).toMatchObject([over, over])
  expect(IBrimloAuthService.get.hasLoggedIn).toBe(false)
  expect(navigate.mock.calls).toEqual([['/login']])
  // The login is dropped on the phone without asking the server for a logout.
  expect(sandbox.requests.some(({ path }) => path === '/account/logout')).toBe(false)
})
