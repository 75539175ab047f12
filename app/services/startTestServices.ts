/*
 * Fills the service locator with the application's own storage, login, token and tracker classes,
 * so that tests run real code against a sandbox. The tests call it after testPhone has set up a
 * phone. Storage comes first, then the consent, then the services.
 */
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { ITrackerService } from '#app/arch/ITrackerService.ts'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import { KeyValueStorage } from '#app/arch/KeyValueStorage.ts'
import { PlatformKeyValue } from '#app/arch/PlatformKeyValue.ts'
import { agreePrivacyPolicy } from '#app/arch/privacy.ts'
import { QztTokenProvider } from '#app/arch/QztTokenProvider.ts'
import { serviceLocator } from '#app/arch/serviceLocator.ts'
import { BrimloQztTokenProvider } from '#app/http/BrimloQztTokenProvider.ts'
import { loadSurroundings } from '#app/platform/surroundings.ts'
import { BrimloAuthService } from '#app/services/auth/BrimloAuthService.ts'
import { BrimloTrackerService } from '#app/tracker/BrimloTrackerService.ts'

/** For Node tests: what requests to the provider need, on a phone whose user agreed to them. */
export async function startTestServices(): Promise<ReturnType<typeof initTestLogger>> {
  const log = initTestLogger()
  const storage = new PlatformKeyValue()
  serviceLocator.registerSingletonOverride(KeyValueStorage, storage)
  // Both must be done before the consent is given and the services are built; if either fails, the
  // start fails.
  await Promise.all([storage.initialize(), loadSurroundings()])
  agreePrivacyPolicy()
  serviceLocator.registerSingletonOverride(IBrimloAuthService, new BrimloAuthService())
  serviceLocator.registerSingletonOverride(QztTokenProvider, new BrimloQztTokenProvider())
  serviceLocator.registerSingletonOverride(ITrackerService, new BrimloTrackerService())
  // Lets a test look into what was logged.
  return log
}
