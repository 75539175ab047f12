import { translate } from '#app/accelerator/engine/data/accRepository.ts'
import { AppEvent } from '#app/arch/AppEvent.ts'
import { unwrap } from '#app/arch/Either.ts'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { logger } from '#app/arch/logger.ts'
import { makeSignal, type Signal } from '#app/arch/makeSignal.ts'
import { QztTokenProvider } from '#app/arch/QztTokenProvider.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { openHandle, platform } from '#app/platform/platform.ts'
import { BrimloDialogController } from '#app/ui/scaffold/BrimloDialogController.ts'

interface TranslatedGame {
  readonly accId: string | undefined
  readonly currentPackages: readonly string[]
  readonly supportTranslateLanguage: string
}

let accId: string | undefined
/** There while an attempt to show the ball isn't over. */
let attempt: Signal | undefined

/** The button that the phone draws over a game, to translate what stands on its screen. */
export const AndroidTranslationBallManager = {
  /**
   * Settles once no attempt to show the ball is under way. It stays open when the user was sent to
   * the phone's settings, until the next attempt or the acceleration's end.
   */
  get started(): Promise<void> {
    return attempt?.promise ?? Promise.resolve()
  },

  /** Shows the ball if need be, asking first for what it needs; fails when the user declines. */
  async start(game: TranslatedGame, context: ViewContext): Promise<void> {
    attempt ??= makeSignal()
    accId = game.accId
    let isOver = true
    try {
      isOver = (await this.isShowing()) || (await show(game, context))
    } finally {
      if (isOver) endAttempt()
    }
  },

  stop(): Promise<void> {
    return platform.translation_ball_plugin.stop()
  },

  /** The acceleration is over: nobody waits for its ball any more. */
  end(): Promise<void> {
    endAttempt()
    return this.stop()
  },

  isShowing(): Promise<boolean> {
    return isGranted('isTranslationBallShowing')
  },

  /** Answers the ball's requests, and tells it for whom it works. */
  async onAppEvent(event: AppEvent): Promise<void> {
    if (event === AppEvent.privacyAgreedAtStartup) {
      await platform.translation_ball_plugin.listen(
        openHandle({
          translate: async ({ tokens }) => [
            ...(unwrap(await translate(accId, tokens.map(String))) ?? []),
          ],
        }),
      )
    } else if (event !== AppEvent.loggedIn && event !== AppEvent.loggedOut) {
      return
    }
    const { brimloId, pkey = '' } = IBrimloAuthService.get
    const qzt_token = (await QztTokenProvider.get.getQztToken()) ?? ''
    await platform.translation_ball_plugin.setAppContext({ brimlo_id: brimloId, pkey, qzt_token })
  },
}

function endAttempt(): void {
  attempt?.settle()
  attempt = undefined
}

/** Answers whether the user stayed here: the phone's settings may bring them back for another try. */
async function show(game: TranslatedGame, context: ViewContext): Promise<boolean> {
  const seesApp = await isGranted('isRunningPackageOptionOpen')
  const mayDraw = await isGranted('commonROMPermissionCheck')
  if (!(seesApp && mayDraw) && !(await askUser(seesApp, context))) {
    throw new Error('需要开启悬浮翻译球相关权限才能使用该功能')
  }
  if (seesApp) {
    await platform.translation_ball_plugin.requestStartTranslationBall({
      currentPackages: game.currentPackages,
      currentLanguage: game.supportTranslateLanguage,
    })
  } else {
    await platform.translation_ball_plugin.startUsageAccessSetting()
  }
  return seesApp
}

async function isGranted(
  question: 'isRunningPackageOptionOpen' | 'commonROMPermissionCheck' | 'isTranslationBallShowing',
): Promise<boolean> {
  try {
    return (await platform.translation_ball_plugin[question]()) ?? false
  } catch (error) {
    logger.e(`${question} failed`, error)
    return false
  }
}

async function askUser(seesApp: boolean, context: ViewContext): Promise<boolean> {
  const answer = await BrimloDialogController.of(context).showDialog<boolean>(
    seesApp ? '使用悬浮翻译球需要开启悬浮窗权限' : '使用悬浮翻译球需要获取当前应用信息',
    (close) => close(false),
    (close) => close(true),
    '提示',
  )
  return answer === true
}
