/*
 * Builds one theme for light and one for dark from the kit's own colour schemes, and picks between
 * them by brightness. Both share the app bar padding and the button radius; only colours differ.
 */
import { type Brightness, brandScheme } from '#app/ui/theme/colorScheme.ts'
import { type BrimloThemeData, darkThemeData, lightThemeData } from '#app/ui/theme/themeData.ts'

const appBar = { actionGroupPadding: 4 }
const borderRadius = () => 99

const accLightTheme: BrimloThemeData = {
  colorScheme: brandScheme(lightThemeData.colorScheme, {
    colorTextSecondary: 0xff999999,
    colorIconSecondary: 0xff999999,
  }),
  appBar,
  buttonTheme: {
    borderRadius,
    backgroundColor: (variant) => (variant === 'weak' ? '#f7f8f9' : undefined),
  },
  alertTheme: {
    backgroundColor: 'rgb(255 255 255 / 0.85)',
    confirmButtonVariant: 'filled',
    cancelButtonBackgroundColor: '#f3f4f5',
  },
}

const accDarkTheme: BrimloThemeData = {
  colorScheme: brandScheme(darkThemeData.colorScheme, {
    colorTextSecondary: 0xff6c6c6c,
    colorIconSecondary: 0xff6c6c6c,
  }),
  appBar,
  buttonTheme: {
    borderRadius,
    // A disabled weak button gets undefined here, while the light theme gives every weak button
    // its colour.
    backgroundColor: (variant, _, disabled) =>
      variant === 'weak' && !disabled ? '#333333' : undefined,
  },
  alertTheme: {
    backgroundColor: 'rgb(0 0 0 / 0.85)',
    confirmButtonVariant: 'filled',
    cancelButtonBackgroundColor: '#242628',
  },
}

/** The accelerator's own look: the kit's, with pill-shaped buttons and the brand's red. */
export function accTheme(brightness: Brightness): BrimloThemeData {
  // Both themes are built once, so repeated calls with one brightness return the same object.
  return brightness === 'dark' ? accDarkTheme : accLightTheme
}
