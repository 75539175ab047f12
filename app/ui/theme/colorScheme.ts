/**
 * Builds a light and a dark set of colours from two tables, whose entries give a light number and,
 * where it differs, a dark one. `makeScheme` picks one side of every pair through `mapValues`, and
 * both schemes are made once, when the module loads. `brandScheme` lays an application's own
 * numbers over a copy of a scheme. Aliases and shades hold token names instead of numbers, so they
 * fit whichever scheme is in force.
 */
export type Brightness = 'light' | 'dark'

/**
 * A pair with one number stands for both schemes: `makeScheme` repeats the light one where the
 * dark one is left out.
 */
type Pair = readonly [light: number, dark?: number]

/** Colours of the light scheme, and of the dark one where they differ. */
const colorTable = {
  colorGamePriceCoupon: [0xfff67010],
  colorGamePriceLow: [0xff32b846],
  colorGamePriceNewLow: [0xff009015],
  gamePUBG: [0xfff69d35],
  colorBgControlSecondary: [0xffe7e8e9, 0xff373839],
  colorBgRaised: [0xfff1f2f3, 0xff2e3031],
  colorBgMuted: [0xfff3f4f5, 0xff242628],
  colorBgSubtle: [0xfff7f8f9, 0xff1e1f21],
  colorBgSurface: [0xfffafbfc, 0xff151617],
  colorBgPage: [0xffffffff, 0xff101112],
  colorBgChat: [0xfff1f2f3, 0xff1e1f21],
  colorBgToast: [0xe6393d40, 0xe6bbbfc2],
  colorBgPopMask: [0x80000000, 0x80151515],
  colorBgChatBubble: [0xffc4e4fc, 0xff1f2e4d],
  colorStatusDanger: [0xfffa3c4b],
  colorStatusSuccess: [0xff32b846, 0xff4cd964],
  colorActionLink: [0xff004b96, 0xff66b3ff],
  generalColorMisc: [0xff006ef4],
  generalColorPrimary0: [0xffffffff, 0xff111111],
  generalColorPrimary100: [0xff14191e, 0xffc4c8cc],
  colorBorderStrong: [0xffdadde0, 0xff424547],
  colorBorderMuted: [0xfff1f2f3, 0xff2e3031],
  colorBorderDefault: [0xfff3f4f5, 0xff242628],
  colorBorderSection: [0xfffafbfc, 0xff0b0c0e],
  colorBorderInverse: [0xffffffff, 0xff101112],
  colorIconPrimary: [0xff14191e, 0xffe1e2e3],
  colorIconSecondary: [0xff64696e, 0xff9b9fa2],
  colorIconTertiary: [0xff8c9196, 0xff858687],
  colorIconDisabled: [0xffc8cdd2, 0xff4f5459],
  colorIconInverse: [0xffffffff, 0xff101112],
  colorTextPrimary: [0xff14191e, 0xffe1e2e3],
  colorTextSecondary: [0xff64696e, 0xff9b9fa2],
  colorTextTertiary: [0xff8c9196, 0xff858687],
  colorTextPlaceholder: [0xffc8cdd2, 0xff4f5459],
  colorTextInverse: [0xffffffff, 0xff101112],
  dralenPrimaryColor: [0xff242c35],
  colorPlatformSteam: [0xff021930, 0xff234c75],
  colorPlatformSwitch: [0xffe70012],
  colorPlatformXbox: [0xff0f7c10],
  colorPlatformPlaystation: [0xff0071ce],
  colorPlatformWindows: [0xff81bc0d],
  /** Black in the dark scheme, where `black` is white: what lies over a page stays visible. */
  white: [0xffffffff, 0xff000000],
  black: [0xff000000, 0xffffffff],
} as const satisfies Record<string, Pair>

/**
 * Start and end are pairs of their own, so even a gradient that is the same in both schemes needs
 * the inner brackets. Its names share one object with those of `colorTable`: a name in both would
 * end up as the gradient.
 */
const gradientTable = {
  gradientBlackGrey: [
    [0xff5a5d5b, 0xff919391],
    [0xff3f4147, 0xffb0b1b9],
  ],
  gradientBlue: [[0xff52b7ff], [0xff1a91fe]],
  gradientDeepBlack: [
    [0xff464b50, 0xffc4c8cc],
    [0xff14191e, 0xffa1a7b2],
  ],
  gradientGreen: [[0xff8fd427], [0xff59d01b]],
  gradientPurple: [[0xfffa6eff], [0xffcb33ff]],
  gradientPurpleBlack: [
    [0xff736e7d, 0xff817b8b],
    [0xff1b2025, 0xffd9dde4],
  ],
  gradientRed: [[0xffff6771], [0xfff53e59]],
  gradientYellow: [[0xffff9f00], [0xfff58045]],
  storeFreeLottery: [[0xffff5094], [0xffff7245]],
  superLowestPrice: [[0xff01d09e], [0xff01d02f]],
} as const satisfies Record<string, readonly [Pair, Pair]>

/**
 * `satisfies` checks the tables but keeps their exact keys, so a misspelt token in an alias or a
 * shade doesn't compile.
 */
type ColorToken = keyof typeof colorTable
type GradientToken = keyof typeof gradientTable

/** Every colour that depends on light or dark, as 32-bit numbers: alpha, red, green, blue. */
export type BrimloColorScheme = { readonly brightness: Brightness } & Readonly<
  Record<ColorToken, number> & Record<GradientToken, readonly [start: number, end: number]>
>

/**
 * Runs while the module loads, so both tables must stand above it; the functions below are
 * hoisted.
 */
export const BrimloColorsLight = makeScheme('light')
export const BrimloColorsDark = makeScheme('dark')

function makeScheme(brightness: Brightness): BrimloColorScheme {
  // For the dark scheme, `[0xff004b96, 0xff66b3ff]` gives 0xff66b3ff, while `[0xfff69d35]` gives
  // 0xfff69d35 in either scheme.
  const pick = ([light, dark = light]: Pair) => (brightness === 'dark' ? dark : light)
  // Plain colours become numbers and gradients become arrays of two. `colorProperties` tells them
  // apart by just that.
  return {
    brightness,
    ...mapValues(colorTable, pick),
    ...mapValues(gradientTable, ([start, end]) => [pick(start), pick(end)] as const),
  }
}

/**
 * Keeps the keys and their order, and replaces each value by what `convert` makes of it.
 */
function mapValues<Key extends string, In, Out>(
  table: Readonly<Record<Key, In>>,
  convert: (value: In) => Out,
): Record<Key, Out> {
  // These inner arrays aren't typed as pairs, so `fromEntries` answers `any` and the compiler
  // doesn't check the declared result. It holds because every key passes through unchanged.
  const entries = Object.entries<In>(table).map(([key, value]) => [key, convert(value)])
  return Object.fromEntries(entries)
}

/** An application's own scheme: another set of colours always comes with the brand's red. */
export function brandScheme(
  scheme: BrimloColorScheme,
  colors: Partial<Record<ColorToken, number>>,
): BrimloColorScheme {
  // Later entries win: the brand's two colours replace those of the scheme, and `colors` may
  // replace even them. Brightness and gradients stay as they were in `scheme`, which isn't changed
  // itself.
  return {
    ...scheme,
    generalColorPrimary0: 0xffffffff,
    generalColorPrimary100: 0xffff314d,
    ...colors,
  }
}

/** Other names of some colours. */
export const colorAliases = {
  background1: 'colorBgRaised',
  background2: 'colorBgSurface',
  brand: 'generalColorPrimary100',
  card1: 'colorBgMuted',
  click: 'colorActionLink',
  generalColorBg0: 'colorBgControlSecondary',
  generalColorBg3: 'colorBgSubtle',
  generalColorBg4: 'colorBgPage',
  generalColorBgChatBubble: 'colorBgChatBubble',
  generalColorBgPopMask: 'colorBgPopMask',
  generalColorStroke1: 'colorBorderMuted',
  generalColorSuccess: 'colorStatusSuccess',
  generalColorText6: 'colorTextInverse',
  linePrimary1: 'colorBorderStrong',
  lineSecondary1: 'colorBorderDefault',
  lineSecondary2: 'colorBorderSection',
  textPrimary1: 'colorTextPrimary',
  textPrimary2: 'colorTextSecondary',
  textSecondary1: 'colorTextTertiary',
  textSecondary2: 'colorTextPlaceholder',
  warning: 'colorStatusDanger',
} as const satisfies Record<string, ColorToken>

/** Shades of white and black that game records are drawn with. */
export const shades = {
  gameRecordColorWhite10a: ['white', 0.1],
  gameRecordColorWhite30a: ['white', 0.3],
  gameRecordColorWhite70a: ['white', 0.7],
  gameRecordColorWhite85a: ['white', 0.85],
  gameRecordColorWhite90a: ['white', 0.9],
  gameRecordColorWhite100a: ['white', 1],
  gameRecordColorBlack02a: ['black', 0.02],
  gameRecordColorBlack05a: ['black', 0.05],
  gameRecordColorBlack10a: ['black', 0.1],
  gameRecordColorBlack20a: ['black', 0.2],
  gameRecordColorBlack50a: ['black', 0.5],
} as const satisfies Record<string, readonly [ColorToken, number]>
