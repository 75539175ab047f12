import { debugPrint } from '#app/arch/logger.ts'

/** Runs the start-up `body`. What fails from now on, there or anywhere else, is told to the log. */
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
  debugPrint(`Uncaught exception: ${error}`)
  if (error instanceof Error && error.stack) debugPrint(error.stack)
}
