import '#app/ui/theme/fonts.css'
import type { CSSProperties, ReactNode } from 'react'
import { scope } from '#app/arch/ViewContext.ts'
import { ScopeProvider, useScope } from '#app/arch/viewScopes.tsx'
import type { Brightness } from '#app/ui/theme/colorScheme.ts'
import { colorProperties, themeCss } from '#app/ui/theme/themeCss.ts'
import { type BrimloThemeData, lightThemeData } from '#app/ui/theme/themeData.ts'

export const themeScope = scope<BrimloThemeData>('theme', {
  travels: true,
  fallback: lightThemeData,
})

/** Gives the views inside, and what they open, a look of their own. */
export function BrimloTheme({ data, children }: { data: BrimloThemeData; children: ReactNode }) {
  return (
    <ScopeProvider scope={themeScope} value={data}>
      <ThemeElement>{children}</ThemeElement>
    </ScopeProvider>
  )
}

/**
 * Writes the colours of the current theme as custom properties. Entries and overlays draw one, since
 * they stand elsewhere in the document than what opened them.
 */
export function ThemeElement({ children }: { children: ReactNode }) {
  const { colorScheme } = useTheme()
  const style: CSSProperties = {
    ...colorProperties(colorScheme),
    colorScheme: colorScheme.brightness,
    color: 'var(--colorTextPrimary)',
    font: 'var(--regular14)',
    display: 'contents',
  }
  return (
    <>
      <style href="theme" precedence="kit">
        {themeCss}
      </style>
      <div data-theme={colorScheme.brightness} style={style}>
        {children}
      </div>
    </>
  )
}

/**
 * The theme, or what `pick` takes of it. Only for what CSS can't say: a view that reads colours here
 * is drawn anew when the theme changes.
 */
export function useTheme(): BrimloThemeData
export function useTheme<Part>(pick: (theme: BrimloThemeData) => Part): Part
export function useTheme(pick?: (theme: BrimloThemeData) => unknown): unknown {
  return useScope(themeScope, pick ?? ((theme) => theme))
}

/** For pictures that exist in a light and a dark form. */
export function useBrightness(): Brightness {
  return useTheme((theme) => theme.colorScheme.brightness)
}
