/*
 * Sets up the services that the rest of the application fetches from the locator, and ties them to
 * its events. The accelerator observer does the groundwork at startup, while the engine observer
 * holds off until a later event so that its modules load after that. registerObservers hands both
 * over with the other observers, in a fixed order.
 */
import { markAccRequest } from '#app/accelerator/engine/data/markAccRequest.ts'
import { openAccAnswer } from '#app/accelerator/engine/data/openAccAnswer.ts'
import { adoptPlatformLogin } from '#app/accelerator/shell/adoptPlatformLogin.ts'
import { BrimloAccAuthService } from '#app/accelerator/shell/BrimloAccAuthService.ts'
import { openRouterPath } from '#app/accelerator/shell/openRouterPath.ts'
import { AppEvent, type AppEventObserver, registerAppEventObserver } from '#app/arch/AppEvent.ts'
import { AppMonitor } from '#app/arch/AppMonitor.ts'
import { BrimloAccKeyValueMigrator } from '#app/arch/BrimloAccKeyValueMigrator.ts'
import { BrimloCacheManager } from '#app/arch/BrimloCacheManager.ts'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { ITrackerService } from '#app/arch/ITrackerService.ts'
import { logger } from '#app/arch/logger.ts'
import { QztTokenProvider } from '#app/arch/QztTokenProvider.ts'
import { serviceLocator } from '#app/arch/serviceLocator.ts'
import { BrimloQztTokenProvider } from '#app/http/BrimloQztTokenProvider.ts'
import { initHttpService } from '#app/http/clients.ts'
import { systemProxyObserver } from '#app/http/systemProxy.ts'
import { registerRunner } from '#app/protocol/ProtocolRunner.ts'
import { loginStatusHandler } from '#app/services/auth/loginStatusHandler.ts'
import { BrimloTipsState } from '#app/services/flags/BrimloTipsState.ts'
import { registerServiceRunners } from '#app/services/runners/registerServiceRunners.ts'
import { BrimloTrackerAppEventObserver } from '#app/tracker/BrimloTrackerAppEventObserver.ts'
import { BrimloTrackerService } from '#app/tracker/BrimloTrackerService.ts'

const accelerator: AppEventObserver = {
  async onAppEvent(event) {
    if (event === AppEvent.appStartup) {
      // The singletons come first because later steps fetch them: adoptPlatformLogin asks the auth
      // service whether someone is signed in.
      serviceLocator.registerSingleton(IBrimloAuthService, new BrimloAccAuthService())
      serviceLocator.registerSingleton(QztTokenProvider, new BrimloQztTokenProvider())
      serviceLocator.registerSingleton(ITrackerService, new BrimloTrackerService())
      registerServiceRunners()
      registerRunner('openRouterPath', openRouterPath)
      initHttpService({
        interceptors: [markAccRequest, openAccAnswer],
        statusHandlers: [loginStatusHandler],
      })
      BrimloAccKeyValueMigrator.migrateGlobal()
      // Awaited, so this observer's startup isn't over until a login on the phone has been taken
      // over or the attempt has failed and been logged.
      await adoptPlatformLogin()
    }
    if (event === AppEvent.privacyAgreedAtStartup) await QztTokenProvider.get.reset()
  },
}

/** The engine, loaded once the first page stands. */
const engine: AppEventObserver = {
  async onAppEvent(event) {
    // Returning before the imports keeps the engine's modules out of startup. The first other
    // event loads them, and later ones get the modules already loaded.
    if (event === AppEvent.appStartup) return
    const { AndroidTranslationBallManager } = await import(
      '#app/accelerator/engine/translation/AndroidTranslationBallManager.ts'
    )
    const { VpnService } = await import('#app/accelerator/engine/vpn/VpnService.ts')
    if (event === AppEvent.privacyAgreedAtStartup) {
      // Not awaited, so restoring a session doesn't hold up the event. Having none to restore is
      // no failure for the application, hence the plain log entry.
      VpnService.instance.tryRestore().catch((error) => logger.i(`No session goes on: ${error}`))
    }
    // Passes on each event but the startup, the consent included.
    await AndroidTranslationBallManager.onAppEvent(event)
  },
}

/** Registers whoever has to do with the application's events; the first of them starts it. */
export function registerObservers(): void {
  // The accelerator stands first so that it is registered ahead of the observers that may want its
  // services.
  const observers = [
    accelerator,
    engine,
    BrimloTipsState,
    systemProxyObserver,
    BrimloCacheManager,
    new BrimloTrackerAppEventObserver(),
    AppMonitor,
  ]
  for (const observer of observers) registerAppEventObserver(observer)
}
