/*
 * Takes the translation ball through permissions, showing, translating, a new application and the
 * end. The ball outlives the application, while its translator doesn't, and two different errors
 * tell these cases apart.
 */
import { expect, test } from 'vitest'
import { openHandle, platform } from '#app/platform/platform.ts'
import { startApplication, testPhone } from '#device/testPhone.ts'

const { translation_ball_plugin: plugin } = platform

test('the ball shows with the owner’s leave, and has the application translate', async () => {
  using phone = testPhone()
  const { ball, owner } = phone
  expect(await plugin.isRunningPackageOptionOpen()).toBe(false)
  const states: string[] = []
  owner.listen('lifecycle', (state) => states.push(state))
  await plugin.startUsageAccessSetting()
  expect(await plugin.isRunningPackageOptionOpen()).toBe(true)
  // The settings cover the application, so it sees a pause and a return.
  expect(states).toEqual(['paused', 'resumed'])

  const request = { currentPackages: ['com.example.game'], currentLanguage: '英语' }
  owner.allow('overlay', false)
  // A refused overlay doesn't make the request fail; the ball just stays hidden.
  await plugin.requestStartTranslationBall(request)
  expect(await plugin.isTranslationBallShowing()).toBe(false)
  owner.allow('overlay', true)
  await plugin.requestStartTranslationBall(request)
  expect(await plugin.isTranslationBallShowing()).toBe(true)
  expect(await plugin.commonROMPermissionCheck()).toBe(true)

  const translate = async ({ tokens }: { tokens: unknown[] }) => {
    // A failure in the application must reach whoever asked the ball, with its message.
    if (tokens.includes('?')) throw new Error('翻译失败')
    return tokens.map((token) => `译 ${token}`)
  }
  await plugin.listen(openHandle({ translate }))
  expect(await ball.translate(['Attack', 'Run'])).toEqual(['译 Attack', '译 Run'])
  await expect(ball.translate(['?'])).rejects.toThrow('翻译失败')

  startApplication(phone)
  expect(await plugin.isTranslationBallShowing()).toBe(true)
  // The ball is still up, but nobody has called `listen` since the new start.
  await expect(ball.translate(['Attack'])).rejects.toThrow('No application translates')
  await plugin.stop()
  await expect(ball.translate(['Attack'])).rejects.toThrow('The translation ball isn’t shown')
})
