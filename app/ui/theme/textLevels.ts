const weights = { regular: 400, medium: 500, semiBold: 600, bold: 700 } as const

type Weight = keyof typeof weights

const sizes = {
  regular: [8, 9, 10, 11, 12, 13, 14, 15, 16],
  medium: [9, 10, 11, 12, 13, 14, 15, 16, 17, 18],
} as const

type TextLevel = {
  [W in keyof typeof sizes]: `${W}${(typeof sizes)[W][number]}`
}[keyof typeof sizes]

/** Chinese system fonts of phones and desktops, the phone makers' own before the common ones. */
export const fontFamilies =
  '"SF UI Text", "PingFang SC", miui, mipro, "Noto Sans CJK SC", "Microsoft YaHei", system-ui, sans-serif'

/** A text level as the value of `font`, for sizes and weights that have no token. */
export function font(weight: Weight, size: number, lineHeight = 1.3): string {
  return `${weights[weight]} ${size}px/${lineHeight} var(--font)`
}

/** All levels that have a token: `font: var(--medium14)`. */
export const textLevels = Object.fromEntries(
  Object.entries(sizes).flatMap(([weight, all]) =>
    all.map((size) => [`${weight}${size}`, font(weight as Weight, size)]),
  ),
) as Readonly<Record<TextLevel, string>>
