import type { BrimloButtonSize, BrimloButtonVariant } from '#app/ui/buttons/buttonPresets.ts'
import {
  type BrimloColorScheme,
  BrimloColorsDark,
  BrimloColorsLight,
} from '#app/ui/theme/colorScheme.ts'

type OfButton<T> = (
  variant: BrimloButtonVariant,
  size: BrimloButtonSize,
  disabled: boolean,
) => T | undefined

/** How an application looks: its colours, and where it draws the kit's views in its own way. */
export interface BrimloThemeData {
  readonly colorScheme: BrimloColorScheme
  readonly appBar: {
    /** Room beside the buttons at the end of an app bar. */
    readonly actionGroupPadding: number
  }
  readonly buttonTheme: {
    readonly borderRadius?: OfButton<number>
    readonly backgroundColor?: OfButton<string>
  }
  readonly alertTheme: {
    readonly backgroundColor?: string
    readonly confirmButtonVariant?: BrimloButtonVariant
    readonly cancelButtonBackgroundColor?: string
  }
}

const plain = { appBar: { actionGroupPadding: 0 }, buttonTheme: {}, alertTheme: {} }

export const lightThemeData: BrimloThemeData = { colorScheme: BrimloColorsLight, ...plain }
export const darkThemeData: BrimloThemeData = { colorScheme: BrimloColorsDark, ...plain }
