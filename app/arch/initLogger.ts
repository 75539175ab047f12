import { reportFailure } from '#app/arch/AppMonitor.ts'
import { BrimloKeyValues } from '#app/arch/BrimloKeyValues.ts'
import { BrimloPrinter } from '#app/arch/BrimloPrinter.ts'
import { Flavor } from '#app/arch/Flavor.ts'
import { KeyValueStorage } from '#app/arch/KeyValueStorage.ts'
import { LogFile } from '#app/arch/LogFile.ts'
import { installLogger } from '#app/arch/logger.ts'
import { PlatformKeyValue } from '#app/arch/PlatformKeyValue.ts'
import { serviceLocator } from '#app/arch/serviceLocator.ts'
import { platform } from '#app/platform/platform.ts'

interface LoggerOptions {
  /** Folder of the log files. */
  readonly directory: string
  /** Adds to each line where it was logged. */
  readonly printStack: boolean
  /** Cuts that place to a fixed width. */
  readonly collapse: boolean
}

export async function initLogger({ directory, ...options }: LoggerOptions): Promise<void> {
  const printer = new BrimloPrinter(options)
  const file = new LogFile(directory)
  await file.open()
  installLogger((entry) => {
    file.write(printer.print(entry), 'wef'.includes(entry.level))
    if (entry.level === 'f') void reportFailure({ type: 'FatalError', ...entry })
  })
}

let configured: Promise<void> | undefined

/** Opens the key-value store and then the log: nothing else of the application runs before them. */
export function configDefaultLoggerIfNotReady(): Promise<void> {
  configured ??= configure()
  return configured
}

async function configure(): Promise<void> {
  const storage = new PlatformKeyValue()
  serviceLocator.registerSingleton(KeyValueStorage, storage)
  const [directory] = await Promise.all([logDirectory(), storage.initialize()])
  await initLogger({
    directory,
    printStack: Flavor.isTest,
    collapse: BrimloKeyValues.collapseLogStackTrace.get() ?? false,
  })
}

export async function logDirectory(): Promise<string> {
  return `${(await platform.files.folders()).cache}/logs`
}
