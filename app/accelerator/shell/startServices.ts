import { markAccRequest } from '#app/accelerator/engine/data/markAccRequest.ts'
import { openAccAnswer } from '#app/accelerator/engine/data/openAccAnswer.ts'
import { AppEvent, type AppEventObserver, registerAppEventObserver } from '#app/arch/AppEvent.ts'
import { AppMonitor } from '#app/arch/AppMonitor.ts'
import { BrimloCacheManager } from '#app/arch/BrimloCacheManager.ts'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { ITrackerService } from '#app/arch/ITrackerService.ts'
import { QztTokenProvider } from '#app/arch/QztTokenProvider.ts'
import { serviceLocator } from '#app/arch/serviceLocator.ts'
import { BrimloQztTokenProvider } from '#app/http/BrimloQztTokenProvider.ts'
import { initHttpService } from '#app/http/clients.ts'
import { systemProxyObserver } from '#app/http/systemProxy.ts'
import { BrimloAuthService } from '#app/services/auth/BrimloAuthService.ts'
import { loginStatusHandler } from '#app/services/auth/loginStatusHandler.ts'
import { BrimloTipsState } from '#app/services/flags/BrimloTipsState.ts'
import { registerServiceRunners } from '#app/services/runners/registerServiceRunners.ts'
import { BrimloTrackerAppEventObserver } from '#app/tracker/BrimloTrackerAppEventObserver.ts'
import { BrimloTrackerService } from '#app/tracker/BrimloTrackerService.ts'

const accelerator: AppEventObserver = {
  async onAppEvent(event) {
    if (event === AppEvent.appStartup) {
      serviceLocator.registerSingleton(IBrimloAuthService, new BrimloAuthService())
      serviceLocator.registerSingleton(QztTokenProvider, new BrimloQztTokenProvider())
      serviceLocator.registerSingleton(ITrackerService, new BrimloTrackerService())
      registerServiceRunners()
      initHttpService({
        interceptors: [markAccRequest, openAccAnswer],
        statusHandlers: [loginStatusHandler],
      })
    }
    if (event === AppEvent.privacyAgreedAtStartup) await QztTokenProvider.get.reset()
  },
}

/** Registers whoever has to do with the application's events; the first of them starts it. */
export function registerObservers(): void {
  const observers = [
    accelerator,
    BrimloTipsState,
    systemProxyObserver,
    BrimloCacheManager,
    new BrimloTrackerAppEventObserver(),
    AppMonitor,
  ]
  for (const observer of observers) registerAppEventObserver(observer)
}
