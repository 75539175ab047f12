/*
 * Shows and hides the phone's translation ball and gives it a translator that asks the
 * application. This state is kept in the phone's `ball`, so that it can outlast the session; only
 * the translator goes when its handle closes.
 */
import type { ServiceFactory } from '#device/Phone.ts'

export const translationBall: ServiceFactory<'translation_ball_plugin'> = (phone, session) => {
  const { ball, owner } = phone
  return {
    isTranslationBallShowing: () => ball.shownFor !== null,
    isRunningPackageOptionOpen: () => owner.permission('usageAccess') === 'granted',
    commonROMPermissionCheck: () => owner.permission('overlay') === 'granted',

    startUsageAccessSetting() {
      phone.record('translation_ball_plugin.startUsageAccessSetting')
      // The settings cover the application until the owner comes back.
      owner.setLifecycle('paused')
      owner.ask('usageAccess')
      owner.setLifecycle('resumed')
    },

    requestStartTranslationBall(request) {
      // A refusal leaves an earlier ball as it was.
      if (owner.ask('overlay') === 'granted') ball.shownFor = request
    },

    stop() {
      ball.shownFor = null
    },

    setAppContext(context) {
      ball.context = context
    },

    listen(calls) {
      // Made anew by each `listen`, so its identity tells whose translator is set.
      const translator: typeof ball.translator = (tokens) =>
        session.ask(calls, 'translate', { tokens: [...tokens] })
      ball.translator = translator
      session.onClose(calls, () => {
        // Closing an older handle mustn't remove the translator of a newer one.
        if (ball.translator === translator) ball.translator = undefined
      })
    },
  }
}
