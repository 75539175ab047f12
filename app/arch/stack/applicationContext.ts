import type { ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import { navigatorKey } from '#app/arch/stack/navigatorKey.ts'
import { ValueNotifier } from '#app/arch/ValueNotifier.ts'
import { ViewContext } from '#app/arch/ViewContext.ts'

/** The application as a place: whatever opens without an opener stands in it and sees its scopes. */
export function applicationContext(container: ProviderContainer): ViewContext {
  return new ViewContext({
    mounted: true,
    shown: new ValueNotifier(true),
    container,
    opener: undefined,
    get stack() {
      return navigatorKey.stack
    },
    close() {},
  })
}
