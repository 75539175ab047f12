import { type ValueListenable, ValueNotifier } from '#app/arch/ValueNotifier.ts'

interface Share {
  readonly message: string | undefined
  paused: boolean
}

const shares = new Set<Share>()
const isShowing = new ValueNotifier(false)
const message = new ValueNotifier<string | undefined>(undefined)

/**
 * The one loading indicator of the screen. Everybody who wants it holds a share; it can be seen
 * until the last share has ended.
 */
export const loading = {
  isShowing: isShowing as ValueListenable<boolean>,
  /** What the newest share says. It stays while the indicator fades out. */
  message: message as ValueListenable<string | undefined>,

  /** Adds a share, until the returned function is called. */
  share(message?: string): () => void {
    const share = { message, paused: false }
    shares.add(share)
    settle()
    return () => {
      shares.delete(share)
      settle()
    }
  },

  /** Ends all shares that can be seen. What they stand for goes on. */
  dismiss(): void {
    for (const share of seen()) shares.delete(share)
    settle()
  },

  /** Hides the present shares until the returned function is called. */
  pause(): () => void {
    const paused = seen()
    const pause = (value: boolean) => {
      for (const share of paused) share.paused = value
      settle()
    }
    pause(true)
    return () => pause(false)
  },
}

function seen(): readonly Share[] {
  return [...shares].filter((share) => !share.paused)
}

function settle(): void {
  const newest = seen().at(-1)
  if (newest) message.value = newest.message
  isShowing.value = newest !== undefined
}
