import { reportFailure } from '#app/arch/AppMonitor.ts'
import { debugPrint } from '#app/arch/logger.ts'

/**
 * Runs the start-up `body`. What fails from now on, there or anywhere else, is told to the log and to
 * the maker.
 */
export function runAppMonitor(body: () => void | Promise<void>): void {
  globalThis.window?.addEventListener('error', ({ error, message }) => {
    report(error ?? message)
  })
  globalThis.window?.addEventListener('unhandledrejection', ({ reason }) => {
    report(reason)
  })
  void run(body)
}

async function run(body: () => void | Promise<void>): Promise<void> {
  try {
    await body()
  } catch (error) {
    report(error)
  }
}

function report(error: unknown): void {
  const message = String(error)
  const { name, stack } = error instanceof Error ? error : { name: 'Error', stack: undefined }
  debugPrint(`Uncaught exception: ${message}`)
  if (stack) debugPrint(stack)
  void reportFailure({ type: name, message, stack })
}
