import type { ReactNode } from 'react'
import { accTheme } from '#app/accelerator/screens/accTheme.ts'
import type { Entry } from '#app/arch/stack/Entry.ts'
import { navigatorKey } from '#app/arch/stack/navigatorKey.ts'
import { ValueNotifier } from '#app/arch/ValueNotifier.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { platform } from '#app/platform/platform.ts'
import { themeScope } from '#app/ui/theme/BrimloTheme.tsx'

const slideTime = 200
const theme = new ValueNotifier(accTheme('dark'))

/**
 * Lets a sheet of the accelerator come up over all pages; the phone knocks when it stands. It is
 * dark, whatever the application is, and so is all that opens from it.
 */
export function openDarkSheet(context: ViewContext, view: ReactNode, name?: string): Entry {
  const sheet = navigatorKey.currentState.push({
    name,
    view,
    opaque: false,
    transition: 'none',
    duration: slideTime,
    opener: context.within(themeScope, theme),
  })
  setTimeout(() => void platform.touch.lightImpact(), slideTime)
  return sheet
}
