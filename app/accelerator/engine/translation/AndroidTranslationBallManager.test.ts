/*
 * Plays the translation ball through on a simulated phone with a sandboxed provider: with all
 * permissions, by way of the phone's settings, and with a user who declines. The permission dialog
 * is replaced by a mock whose answer each test chooses. The manager is one object for the whole
 * module, so an attempt left open would reach into the next test; each test therefore ends with
 * none under way.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { startTestAccelerator } from '#app/accelerator/engine/startTestAccelerator.ts'
import { AndroidTranslationBallManager as ball } from '#app/accelerator/engine/translation/AndroidTranslationBallManager.ts'
import { AppEvent } from '#app/arch/AppEvent.ts'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { BrimloDialogController } from '#app/ui/scaffold/BrimloDialogController.ts'
import type { Permission } from '#device/Owner.ts'
import type { Phone } from '#device/Phone.ts'
import { testPhone } from '#device/testPhone.ts'
import { testSandbox } from '#sandbox/testSandbox.ts'

const game = { accId: '7', currentPackages: ['game'], supportTranslateLanguage: 'ja' }
/**
 * It is only handed to the mocked BrimloDialogController.of, so it needs no content.
 */
const context = {} as ViewContext

/** The phone's owner grants what the ball needs. */
function grant({ owner }: Phone, ...kinds: Permission[]): void {
  for (const kind of kinds) {
    owner.allow(kind, true)
    owner.ask(kind)
  }
}

/** `answer` is the user's to the question for permissions. */
async function prepare(answer?: boolean) {
  const sandbox = await testSandbox()
  onTestFinished(() => sandbox[Symbol.asyncDispose]())
  const phone = testPhone({ provider: sandbox.provider })
  // Vitest runs these hooks in reverse order, so the phone goes before the sandbox whose provider
  // it uses.
  onTestFinished(() => phone[Symbol.dispose]())
  await startTestAccelerator(sandbox.login)
  // Without an answer the dialog resolves to undefined, which the manager takes for a refusal.
  const showDialog = vi.fn().mockResolvedValue(answer)
  vi.spyOn(BrimloDialogController, 'of').mockReturnValue({ showDialog, closeDialog: vi.fn() })
  return { sandbox, phone, showDialog }
}

/** Whether nobody waits for an attempt to show the ball. */
function isSettled(): Promise<boolean> {
  // A timer fires after pending promise callbacks, so a promise that is already settled wins the
  // race, and false means it is still open.
  const later = new Promise<boolean>((resolve) => setTimeout(() => resolve(false)))
  return Promise.race([ball.started.then(() => true), later])
}

test('the ball translates for the signed-in user', async () => {
  const { sandbox, phone, showDialog } = await prepare()
  grant(phone, 'usageAccess', 'overlay')
  // This event registers the handler that translate needs further down, and sends the user's
  // context.
  await ball.onAppEvent(AppEvent.privacyAgreedAtStartup)
  expect(phone.ball.context).toMatchObject(sandbox.login)

  // Not awaited on purpose: start() opens its attempt before its first await, so `started` is
  // already the pending promise on the next line.
  void ball.start(game, context)
  // Whoever is to launch the game asks right after.
  await ball.started
  expect(showDialog).not.toHaveBeenCalled()
  expect(phone.ball.shownFor).toEqual({ currentPackages: ['game'], currentLanguage: 'ja' })
  expect(await phone.ball.translate(['スタート', 'x'])).toHaveLength(2)
  // acc_id comes from the game given to start(), not from the ball's request.
  const { form } = sandbox.requests.at(-1) ?? {}
  expect(form).toEqual({ acc_id: '7', text_list: '["スタート","x"]' })
  await ball.stop()
  expect(await ball.isShowing()).toBe(false)

  await IBrimloAuthService.get.logout({ needTriggerLogoutApi: false })
  await ball.onAppEvent(AppEvent.loggedOut)
  expect(phone.ball.context).toMatchObject({ brimlo_id: '-1', pkey: '' })
})

test('who is sent to the phone’s settings keeps the game waiting', async () => {
  const { phone } = await prepare(true)
  phone.owner.allow('usageAccess', false)
  phone.owner.allow('overlay', false)
  await ball.start(game, context)
  expect(phone.acts.map(({ what }) => what)).toContain(
    'translation_ball_plugin.startUsageAccessSetting',
  )
  // The switch goes off when the user comes back without the ball.
  await ball.stop()
  // stop() hides the ball but, unlike end(), leaves the attempt open.
  expect(await isSettled()).toBe(false)

  grant(phone, 'usageAccess', 'overlay')
  // This is still the promise of the first start(); the second one reuses the open attempt and
  // settles it once the ball shows.
  const waiting = ball.started
  await ball.start(game, context)
  await waiting
  expect(phone.ball.shownFor).not.toBeNull()

  // Opens one more attempt that stops at the settings, so that end() has something to settle.
  phone.owner.allow('usageAccess', false)
  await ball.stop()
  await ball.start(game, context)
  await ball.end()
  expect(await isSettled()).toBe(true)
})

test('who declines plays without the ball', async () => {
  const { phone, showDialog } = await prepare(false)
  // Usage access is there and the overlay isn't, which decides the wording of the dialog below.
  grant(phone, 'usageAccess')
  await expect(ball.start(game, context)).rejects.toThrow(
    '需要开启悬浮翻译球相关权限才能使用该功能',
  )
  expect(showDialog.mock.calls[0]?.[0]).toBe('使用悬浮翻译球需要开启悬浮窗权限')
  // A start that throws is over as well, so the game needn't wait.
  expect(await isSettled()).toBe(true)
})
