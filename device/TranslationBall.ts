import type { TranslationBallChannel } from '#app/platform/contract/channels.ts'

type Context = Parameters<TranslationBallChannel['setAppContext']>[0]
type Request = Parameters<TranslationBallChannel['requestStartTranslationBall']>[0]

/** The floating button over a game. What it would read there is told by the owner. */
export class TranslationBall {
  /** The games and the language that it is shown for. */
  shownFor: Request | null = null
  /** Whom it works for; holds their login key. */
  context: Context | null = null
  /** The application that runs, once it answers. */
  translator: ((tokens: readonly string[]) => Promise<string[]>) | undefined

  /** Has the application translate what stands on the game's screen. */
  async translate(tokens: readonly string[]): Promise<string[]> {
    if (!this.shownFor) throw new Error('The translation ball isn’t shown')
    if (!this.translator) throw new Error('No application translates')
    return this.translator(tokens)
  }
}
