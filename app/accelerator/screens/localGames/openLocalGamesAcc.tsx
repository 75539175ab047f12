import { HalfSheet } from '#app/accelerator/screens/localGames/HalfSheet.tsx'
import { LocalGamesAccScreen } from '#app/accelerator/screens/localGames/LocalGamesAccScreen.tsx'
import { accTheme } from '#app/accelerator/shell/accTheme.ts'
import { ValueNotifier } from '#app/arch/ValueNotifier.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { platform } from '#app/platform/platform.ts'
import { themeScope } from '#app/ui/theme/BrimloTheme.tsx'

const slideTime = 200
/** Dark, whatever the application is. */
const theme = new ValueNotifier(accTheme('dark'))

let opening = false

/** Shows the installed games that can be accelerated. Ends when the sheet closes. */
export async function openLocalGamesAcc(context: ViewContext): Promise<void> {
  if (opening) throw new Error('本地游戏加速页面正在打开中，请勿重复操作')
  opening = true
  setTimeout(() => {
    opening = false
    platform.touch.lightImpact()
  }, slideTime)
  const sheet = context.stack?.push({
    view: (
      <HalfSheet label="本地加速">
        <LocalGamesAccScreen />
      </HalfSheet>
    ),
    opaque: false,
    transition: 'none',
    duration: slideTime,
    opener: context.within(themeScope, theme),
  })
  await sheet?.result
}
