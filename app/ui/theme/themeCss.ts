import { cssColor } from '#app/arch/cssColor.ts'
import {
  type BrimloColorScheme,
  BrimloColorsLight,
  colorAliases,
  shades,
} from '#app/ui/theme/colorScheme.ts'
import { fontFamilies, textLevels } from '#app/ui/theme/textLevels.ts'

/** The colours of a scheme as custom properties: a gradient has one for each of its ends. */
export function colorProperties(scheme: BrimloColorScheme): Record<`--${string}`, string> {
  const { brightness, ...tokens } = scheme
  return Object.fromEntries(
    Object.entries(tokens).flatMap(([token, value]) =>
      typeof value === 'number'
        ? [[`--${token}`, cssColor(value)]]
        : value.map((color, end) => [`--${token}${end}`, cssColor(color)]),
    ),
  )
}

const initial = colorProperties(BrimloColorsLight)

/** Registered as colours, so that a change of theme blends them. */
const registrations = Object.entries(initial).map(
  ([name, value]) => `@property ${name}{syntax:"<color>";inherits:true;initial-value:${value}}`,
)

const derived = Object.entries({
  ...mapped(colorAliases, (token) => `var(--${token})`),
  ...mapped(shades, ([token, opacity]) => `rgb(from var(--${token}) r g b/${opacity})`),
  ...Object.fromEntries(
    Object.entries(BrimloColorsLight)
      .filter(([, value]) => Array.isArray(value))
      // Nearly from corner to corner on the wide boxes that they fill.
      .map(([token]) => [token, `linear-gradient(80deg,var(--${token}0),var(--${token}1))`]),
  ),
  font: fontFamilies,
  ...textLevels,
}).map(([name, value]) => `--${name}:${value}`)

/** What all themes share. `[data-theme]` is an element that `BrimloTheme` draws. */
export const themeCss = `${registrations.join('')}
:root,[data-theme]{${derived.join(';')}}
[data-theme]{transition:200ms linear;transition-property:${Object.keys(initial).join()}}
@media (prefers-reduced-motion:reduce){[data-theme]{transition:none}}`

function mapped<Value>(table: Record<string, Value>, convert: (value: Value) => string) {
  return Object.fromEntries(Object.entries(table).map(([name, value]) => [name, convert(value)]))
}
