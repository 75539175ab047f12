import { type ReactNode, useEffect } from 'react'
import type { ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import { applicationContext } from '#app/arch/stack/applicationContext.ts'
import { EntryStack } from '#app/arch/stack/EntryStack.ts'
import { navigatorKey } from '#app/arch/stack/navigatorKey.ts'
import { StackView } from '#app/arch/stack/StackView.tsx'
import type { ValueListenable } from '#app/arch/ValueNotifier.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { ViewContextProvider } from '#app/arch/viewScopes.tsx'
import styles from '#app/ui/BrimloApp.module.css'
import { EntryFrame } from '#app/ui/EntryFrame.tsx'
import { BelowOverlays } from '#app/ui/overlay/BelowOverlays.tsx'
import { OverlayView } from '#app/ui/overlay/OverlayView.tsx'
import { overlays } from '#app/ui/overlay/overlays.ts'
import { PhoneFrame } from '#app/ui/phone/PhoneFrame.tsx'
import { watchScreenMetrics } from '#app/ui/phone/screenMetrics.ts'
import { useSystemBack } from '#app/ui/phone/useSystemBack.ts'
import { ThemeElement, themeScope } from '#app/ui/theme/BrimloTheme.tsx'
import type { BrimloThemeData } from '#app/ui/theme/themeData.ts'

/** An application before its first drawing: its pages, and the place in which they all stand. */
export interface Application {
  readonly context: ViewContext
  readonly stack: EntryStack
}

/** Made once, before the first page opens. */
export function makeApplication(
  container: ProviderContainer,
  theme: ValueListenable<BrimloThemeData>,
): Application {
  const context = applicationContext(container).within(themeScope, theme)
  const stack = new EntryStack(container, undefined, context)
  navigatorKey.attach(stack)
  overlays.attach(context)
  return { context, stack }
}

/** Draws an application: its pages, and what lies over all of them. */
export function BrimloApp(props: {
  application: Application
  /** Marks builds for tests in a corner of the screen. */
  showTestBanner?: boolean
  /** What lies over all pages, but below dialogs and toasts. */
  children?: ReactNode
}) {
  const { context, stack } = props.application
  useSystemBack(stack)
  useEffect(watchScreenMetrics, [])
  return (
    <PhoneFrame>
      <ViewContextProvider context={context}>
        <ThemeElement>
          <BelowOverlays>
            <StackView stack={stack} Frame={EntryFrame} />
            {props.children}
          </BelowOverlays>
          <OverlayView />
          {props.showTestBanner && <div className={styles.banner}>TEST</div>}
        </ThemeElement>
      </ViewContextProvider>
    </PhoneFrame>
  )
}
