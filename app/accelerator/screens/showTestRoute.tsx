import { vi } from 'vitest'
import { showTestAccelerator } from '#app/accelerator/screens/showTestAccelerator.tsx'
import { routes } from '#app/accelerator/shell/routes.ts'
import { IBrimloRouteNavigator } from '#app/arch/IBrimloRouteNavigator.ts'
import { PageRoutes } from '#app/arch/routes/PageRoutes.ts'
import { serviceLocator } from '#app/arch/serviceLocator.ts'
import { BrimloRouteNavigator } from '#app/services/BrimloRouteNavigator.ts'

/** For tests in Chromium: a page of the application on the phone of a signed-in player. */
export async function showTestRoute(path: string, object?: unknown) {
  const app = await showTestAccelerator(<main />)
  const navigator = new BrimloRouteNavigator(new PageRoutes(routes))
  serviceLocator.registerSingletonOverride(IBrimloRouteNavigator, navigator)
  const now = performance.now.bind(performance)
  let later = 0
  vi.spyOn(performance, 'now').mockImplementation(() => now() + later)
  await navigator.navigate(path, { object })
  return {
    ...app,
    /** Lets the next tap count, however soon it comes after the last. */
    pause() {
      later += 1000
    },
  }
}
