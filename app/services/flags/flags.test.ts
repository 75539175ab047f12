/*
 * Takes the provider's switches through three phases: offline, answered and offline again. The
 * order matters because the state lives in a module: the defaults show only before the first good
 * answer, and the last phase reads what the second left behind.
 */
import { expect, test } from 'vitest'
import { AppEvent } from '#app/arch/AppEvent.ts'
import { abTest, loadAbTest } from '#app/services/flags/abTest.ts'
import { BrimloTipsState } from '#app/services/flags/BrimloTipsState.ts'
import { startTestServices } from '#app/services/startTestServices.ts'
import { testPhone } from '#device/testPhone.ts'
import { testSandbox } from '#sandbox/testSandbox.ts'

test('switches have their defaults until the provider turns them, and outlast a failure', async () => {
  await using sandbox = await testSandbox()
  using phone = testPhone({ provider: sandbox.provider })
  await startTestServices()
  phone.owner.connect([])
  await expect(BrimloTipsState.getState()).rejects.toThrow('could not be fetched')
  expect(await loadAbTest('enableGestureSensitivePageView')).toBe(true)
  expect(abTest('showOriginImageRatio')).toBe(0)

  phone.owner.connect(['wifi'])
  // `abTest` converts by the type of the default, so the text 'false' turns a switch off and '1.5'
  // becomes a number.
  sandbox.answer('GET', '/account/tips_state/', () => ({
    video_optimization_v3: 1,
    enable_gesture_sensitive_page_view: 'false',
    show_origin_image_ratio: '1.5',
    ohos_disable_game_assets_v2: 1,
  }))
  const [first, second, isOn] = await Promise.all([
    BrimloTipsState.getState(),
    BrimloTipsState.getState(),
    loadAbTest('disableGameAssetsV2'),
  ])
  expect([first, isOn]).toEqual([second, true])
  expect(first.videoOptimizationV3).toBe(true)
  // The three calls above start together and share one run of `refresh`, hence a single request.
  expect(sandbox.requests).toHaveLength(1)

  phone.owner.connect([])
  await BrimloTipsState.onAppEvent(AppEvent.loggedIn)
  expect(abTest('enableGestureSensitivePageView')).toBe(false)
  expect(abTest('showOriginImageRatio')).toBe(1.5)
  expect(abTest('disableGameAssetsV2')).toBe(true)
})
