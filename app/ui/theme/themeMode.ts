import { BrimloAccKeyValues } from '#app/arch/BrimloAccKeyValues.ts'
import { type ValueListenable, ValueNotifier } from '#app/arch/ValueNotifier.ts'
import type { Brightness } from '#app/ui/theme/colorScheme.ts'
import type { BrimloThemeData } from '#app/ui/theme/themeData.ts'

export type BrimloThemeMode = 'light' | 'dark' | 'system'

/** The mode that is settled on this phone. */
export function storedThemeMode(): BrimloThemeMode {
  const mode = BrimloAccKeyValues.themeMode.get()
  return mode === 'light' || mode === 'dark' ? mode : 'system'
}

/** The theme for a mode, now and whenever the phone turns light or dark. */
export function followThemeMode(
  mode: BrimloThemeMode,
  build: (brightness: Brightness) => BrimloThemeData,
): ValueListenable<BrimloThemeData> {
  if (mode !== 'system') return new ValueNotifier(build(mode))
  const dark = matchMedia('(prefers-color-scheme: dark)')
  const choose = () => build(dark.matches ? 'dark' : 'light')
  const theme = new ValueNotifier(choose())
  dark.addEventListener('change', () => {
    theme.value = choose()
  })
  return theme
}
