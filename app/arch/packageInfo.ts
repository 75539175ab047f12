import { BrimloKeyValues } from '#app/arch/BrimloKeyValues.ts'
import { Flavor } from '#app/arch/Flavor.ts'
import { logger } from '#app/arch/logger.ts'
import { remember } from '#app/arch/remember.ts'
import { mustNotBlank } from '#app/arch/texts.ts'
import { platform } from '#app/platform/platform.ts'

const getPackage = remember(() => platform.info.package())

/** The application's version as three numbers. */
export async function getVersionNumber(): Promise<string> {
  return versionNumberOf(await getRawVersionNumber())
}

/** "2.5.1" of "2.5.1.7-beta": neither a fourth number nor what follows counts. */
export function versionNumberOf(version: string): string {
  const number = /^(\d+\.\d+\.\d+)(?:\.\d+)?(?:[-+][\w.+-]+)?$/.exec(version)?.[1]
  if (!number && version) logger.w(`Ignoring invalid version value: ${version}`)
  return number ?? '0.0.0'
}

/** The version as the package tells it. */
export async function getRawVersionNumber(): Promise<string> {
  return (await getPackage()).version.trim()
}

export async function getBuildNumber(): Promise<string> {
  return (await getPackage()).buildNumber.trim()
}

/** The version that requests name; a test build may claim another one. */
export async function getVersionNumberWithDebugOverride(): Promise<string> {
  const claimed = Flavor.isTest ? mustNotBlank(BrimloKeyValues.appVersion.get()) : undefined
  return claimed ?? getVersionNumber()
}
