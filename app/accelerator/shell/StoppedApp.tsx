/*
 * Shows a failure page whose tap reloads the window. It builds its own container, context and
 * theme, because no running application is there to provide them.
 */
import { useState } from 'react'
import { accTheme } from '#app/accelerator/screens/accTheme.ts'
import { ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import { applicationContext } from '#app/arch/stack/applicationContext.ts'
import { ViewContextProvider } from '#app/arch/viewScopes.tsx'
import { PhoneFrame } from '#app/ui/phone/PhoneFrame.tsx'
import { FailedPage } from '#app/ui/status/FailedPage.tsx'
import { ThemeElement, themeScope } from '#app/ui/theme/BrimloTheme.tsx'
import { followThemeMode } from '#app/ui/theme/themeMode.ts'

/** What a window shows in which the application doesn't run. */
export function StoppedApp() {
  // Made once in the initializer; otherwise each drawing would start a new container and follow
  // the theme mode again.
  const [context] = useState(() =>
    applicationContext(new ProviderContainer()).within(
      themeScope,
      followThemeMode('system', accTheme),
    ),
  )
  return (
    <PhoneFrame>
      <ViewContextProvider context={context}>
        <ThemeElement>
          <FailedPage text="应用没有在运行，点击重新打开" onTap={() => location.reload()} />
        </ThemeElement>
      </ViewContextProvider>
    </PhoneFrame>
  )
}
