import { useEffect } from 'react'
import { sameValue } from '#app/arch/records/sameValue.ts'
import { useEntry } from '#app/arch/stack/EntryContext.ts'
import { useValue } from '#app/arch/useValue.ts'
import { ValueNotifier } from '#app/arch/ValueNotifier.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import type { SystemBarStyle } from '#app/platform/contract/phone.ts'
import { platform } from '#app/platform/platform.ts'
import type { Brightness } from '#app/ui/theme/colorScheme.ts'

interface SystemBars {
  /** How the icons of the status bar are drawn: `light` on dark ground. */
  readonly icons?: Brightness | undefined
  /** Behind the phone's own navigation keys. The phone knows no tokens: "#512422". */
  readonly navigationBar?: string | undefined
}

interface Wish extends SystemBars {
  /** Grows from one page to the next. */
  readonly entry: number
}

const wishes = new Set<Wish>()
const style = new ValueNotifier<SystemBarStyle>({}, sameValue)
style.listen(() => {
  void platform.screen.styleBars(style.value)
})

/**
 * Styles the phone's own bars while this view can be seen. The uppermost page that asks for
 * something decides; when it goes, the one below has its way again.
 */
export function useSystemBars({ icons, navigationBar }: SystemBars): void {
  const entry = useEntry()
  const shown = useValue(useViewContext().shown)
  const phase = useValue(entry.phase)
  const counts = shown && phase !== 'closing' && phase !== 'leaving' && !!(icons || navigationBar)
  useEffect(() => {
    if (!counts) return
    const wish = { entry: entry.id, icons, navigationBar }
    wishes.add(wish)
    settle()
    return () => {
      wishes.delete(wish)
      settle()
    }
  }, [counts, entry, icons, navigationBar])
}

function settle(): void {
  // Between two pages nobody asks for anything: that is no reason to change.
  if (wishes.size === 0) return
  const top = Math.max(...Array.from(wishes, ({ entry }) => entry))
  const own = [...wishes].filter(({ entry }) => entry === top)
  const icons = own.find((wish) => wish.icons)?.icons
  style.value = {
    systemNavigationBarColor:
      own.find((wish) => wish.navigationBar)?.navigationBar ?? 'transparent',
    ...(icons && {
      statusBarColor: 'transparent',
      statusBarIconBrightness: icons,
      // What the phone takes the ground for.
      statusBarBrightness: icons === 'light' ? 'dark' : 'light',
    }),
  }
}
