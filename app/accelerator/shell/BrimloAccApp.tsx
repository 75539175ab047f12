/*
 * Builds what the application needs before it is drawn, then draws it. openFirstPage makes the
 * container, theme and navigator and puts a page or the consent question on the stack; the
 * Application it returns is what BrimloAccApp takes. Once mounted, BrimloAccApp watches the
 * phone's state and loads the floating scope later, apart from the first page.
 */
import { lazy, Suspense, useEffect } from 'react'
import { accTheme } from '#app/accelerator/screens/accTheme.ts'
import { followVpnNotification } from '#app/accelerator/screens/running/vpnNotification.ts'
import { routes } from '#app/accelerator/shell/routes.ts'
import { AppLifecycleMixin } from '#app/arch/AppLifecycleMixin.ts'
import { afterFrame } from '#app/arch/afterFrame.ts'
import { ErrorBoundary } from '#app/arch/ErrorBoundary.tsx'
import { Flavor } from '#app/arch/Flavor.ts'
import { IBrimloRouteNavigator } from '#app/arch/IBrimloRouteNavigator.ts'
import { InternetConnectionMixin } from '#app/arch/InternetConnectionMixin.ts'
import { ensurePrivacyPolicyAccepted, privacyAccepted } from '#app/arch/privacy.ts'
import { ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import { PageRoutes } from '#app/arch/routes/PageRoutes.ts'
import { serviceLocator } from '#app/arch/serviceLocator.ts'
import { hosts } from '#app/platform/surroundings.ts'
import { BrimloRouteNavigator } from '#app/services/BrimloRouteNavigator.ts'
import { askForConsent } from '#app/services/consent/askForConsent.tsx'
import { StayTracker } from '#app/tracker/StayTracker.tsx'
import { type Application, BrimloApp, makeApplication } from '#app/ui/BrimloApp.tsx'
import { followThemeMode } from '#app/ui/theme/themeMode.ts'

/** Comes behind the first page, with the engine that it follows. */
const AccFloatingScope = lazy(async () => {
  // The import waits for a frame, so loading this module doesn't compete with the first drawing.
  await afterFrame()
  const module = await import('#app/accelerator/screens/floating/AccFloatingScope.tsx')
  return { default: module.AccFloatingScope }
})

/**
 * Opens the first page, or the question for the consent that it needs. Called once, before the first
 * drawing.
 */
export async function openFirstPage(): Promise<Application> {
  const application = makeApplication(new ProviderContainer(), followThemeMode('system', accTheme))
  const navigator = new BrimloRouteNavigator(new PageRoutes(routes))
  // Registered before the first navigation, because pages and services fetch the navigator from
  // the locator.
  serviceLocator.registerSingleton(IBrimloRouteNavigator, navigator)
  void followVpnNotification()
  // Navigation hangs on the consent, whichever branch follows.
  const opened = ensurePrivacyPolicyAccepted().then(() => navigator.navigate(firstPath()))
  // With consent given earlier, the wait puts the first page in place before anything is drawn.
  // Without it, waiting here would hold back the return, and the question could not be drawn for
  // anyone to answer.
  if (privacyAccepted()) await opened
  else void askForConsent(application.stack)
  return application
}

/** Test builds open any page first: "?path=/gallery". */
function firstPath(): string {
  // Outside test builds the address is ignored. A missing path gives null, which becomes "/" just
  // as undefined does.
  const path = Flavor.isTest ? new URLSearchParams(location.search).get('path') : undefined
  return path ?? '/'
}

/**
 * The floating scope has its own boundary: if its module fails to load, the failure stays there
 * and the pages remain. While it loads, nothing is shown in its place.
 */
export function BrimloAccApp({ application }: { application: Application }) {
  usePhoneState()
  return (
    <BrimloApp application={application} showTestBanner={Flavor.isTest}>
      <StayTracker path="/app" />
      <ErrorBoundary>
        <Suspense>
          <AccFloatingScope />
        </Suspense>
      </ErrorBoundary>
    </BrimloApp>
  )
}

/** Tells the application when it leaves the screen or the network, and when it is back. */
function usePhoneState(): void {
  // The empty list of dependencies keeps one pair of observers for the life of the component; both
  // are disposed of when it goes.
  useEffect(() => {
    const probes = hosts().probes.map((host) => `https://${host}`)
    const mixins = [new AppLifecycleMixin(), new InternetConnectionMixin(probes)]
    for (const mixin of mixins) mixin.initState()
    return () => {
      for (const mixin of mixins) mixin.dispose()
    }
  }, [])
}
