import { useEffect } from 'react'
import { routes } from '#app/accelerator/shell/routes.ts'
import { AppLifecycleMixin } from '#app/arch/AppLifecycleMixin.ts'
import { IBrimloRouteNavigator } from '#app/arch/IBrimloRouteNavigator.ts'
import { InternetConnectionMixin } from '#app/arch/InternetConnectionMixin.ts'
import { ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import { PageRoutes } from '#app/arch/routes/PageRoutes.ts'
import { serviceLocator } from '#app/arch/serviceLocator.ts'
import { EntryStack } from '#app/arch/stack/EntryStack.ts'
import { navigatorKey } from '#app/arch/stack/navigatorKey.ts'
import { StackView } from '#app/arch/stack/StackView.tsx'
import { hosts } from '#app/platform/surroundings.ts'
import { BrimloRouteNavigator } from '#app/services/BrimloRouteNavigator.ts'
import { FailureView } from '#app/ui/FailureView.tsx'
import { PhoneFrame } from '#app/ui/phone/PhoneFrame.tsx'
import { useSystemBack } from '#app/ui/phone/useSystemBack.ts'

/** Opens the first page. Called once, before the first drawing. */
export async function openFirstPage(): Promise<EntryStack> {
  const stack = new EntryStack(new ProviderContainer())
  navigatorKey.attach(stack)
  const navigator = new BrimloRouteNavigator(new PageRoutes(routes))
  serviceLocator.registerSingleton(IBrimloRouteNavigator, navigator)
  await navigator.navigate('/')
  return stack
}

export function BrimloAccApp({ stack }: { stack: EntryStack }) {
  useSystemBack(stack)
  usePhoneState()
  return (
    <PhoneFrame>
      <StackView
        stack={stack}
        failed={(retry) => <FailureView text="页面出错了" action="重试" onAction={retry} />}
      />
    </PhoneFrame>
  )
}

/** Tells the application when it leaves the screen or the network, and when it is back. */
function usePhoneState(): void {
  useEffect(() => {
    const probes = hosts().probes.map((host) => `https://${host}`)
    const mixins = [new AppLifecycleMixin(), new InternetConnectionMixin(probes)]
    for (const mixin of mixins) mixin.initState()
    return () => {
      for (const mixin of mixins) mixin.dispose()
    }
  }, [])
}
