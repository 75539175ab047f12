/*
 * Frames the home screen with the bottom bar and starts what belongs to the application's opening:
 * listening for deep links and reopening an acceleration. Code for links and for the local games
 * is imported on demand, so the first page doesn't wait for it. Everything shares the view context
 * of this screen.
 */
import { useEffect } from 'react'
import { BrimloAccHomeScreen } from '#app/accelerator/screens/index/BrimloAccHomeScreen.tsx'
import styles from '#app/accelerator/screens/index/BrimloAccIndexScreen.module.css'
import { reopenAcceleration } from '#app/accelerator/screens/index/reopenAcceleration.ts'
import { logger } from '#app/arch/logger.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { watchDeepLinks } from '#app/arch/watchDeepLinks.ts'
import { toastError } from '#app/http/toastError.ts'
import { BrimloBottomNavigationBar } from '#app/ui/bars/BrimloBottomNavigationBar.tsx'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { accIcons, icons } from '#app/ui/icons/icons.ts'
import { BrimloInkWell } from '#app/ui/ink/BrimloInkWell.tsx'
import { useThrottle } from '#app/ui/ink/useThrottle.ts'
import { BrimloScaffold } from '#app/ui/scaffold/BrimloScaffold.tsx'

/**
 * With a single tab the index stays 0 and a tap on it has nothing to do.
 */
const tabs = [{ label: '首页', icon: accIcons.home, activeIcon: accIcons.homeSelected }]

/** The application's first page. What it doesn't show at once is loaded when it is needed. */
export function BrimloAccIndexScreen() {
  const context = useViewContext()
  // Returns what watchDeepLinks gives, so that React calls it as cleanup when the screen goes or
  // the context changes. The effect below drops its result with void instead, because an effect
  // must not return a promise.
  useEffect(() => watchDeepLinks((link) => void openLink(context, link)), [context])
  useEffect(() => void reopenAcceleration(context), [context])
  return (
    <BrimloScaffold
      bottomBar={
        <BrimloBottomNavigationBar
          items={tabs}
          currentIndex={0}
          onTap={() => {}}
          center={<LocalGamesButton />}
          decoration={{
            flexDirection: 'row-reverse',
            background: 'var(--colorBgPage)',
            borderTop: 'var(--hairline) solid var(--colorBorderDefault)',
          }}
        />
      }
    >
      <BrimloAccHomeScreen />
    </BrimloScaffold>
  )
}

async function openLink(context: ViewContext, link: string): Promise<void> {
  // Loaded at the first link; later links get the same module from the cache.
  const { handleDeeplink } = await import('#app/accelerator/screens/running/openAccLink.ts')
  await handleDeeplink(context, link)
}

/** Shows the installed games that can be accelerated. */
function LocalGamesButton() {
  const context = useViewContext()
  const throttle = useThrottle()
  const open = async () => {
    // The import stands inside the try as well, so a module that can't be loaded is logged and
    // shown just like a failure to open the games.
    try {
      const { openLocalGamesAcc } = await import(
        '#app/accelerator/screens/localGames/openLocalGamesAcc.tsx'
      )
      await openLocalGamesAcc(context)
    } catch (error) {
      logger.e('The local games were not shown', error)
      toastError(error)
    }
  }
  return (
    <div className={styles.center}>
      <BrimloInkWell
        className={styles.localGames}
        aria-label="本地加速"
        onTap={() => throttle(() => void open())}
      >
        <GlyphIcon icon={icons.logo} size={20} />
      </BrimloInkWell>
    </div>
  )
}
