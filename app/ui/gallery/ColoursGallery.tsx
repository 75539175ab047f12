/*
 * Shows the colours of the current theme as swatches with their names and hexadecimal codes,
 * sorted into sections by how the names begin. The names and codes come from the theme's colour
 * scheme, while the swatches are painted with the CSS variables of the same names.
 */
import { cssColor } from '#app/arch/cssColor.ts'
import styles from '#app/ui/gallery/ColoursGallery.module.css'
import { Exhibit } from '#app/ui/gallery/Exhibit.tsx'
import { useTheme } from '#app/ui/theme/BrimloTheme.tsx'

/** Each with the start of the names that it shows, which is left out there. */
const groups: Readonly<Record<string, RegExp>> = {
  文字: /^colorText/,
  图标: /^colorIcon/,
  背景: /^colorBg/,
  描边: /^colorBorder/,
  '主色 · 状态 · 黑白': /^(generalColor|colorStatus|colorAction|(?=white|black))/,
  '价格 · 平台': /^(colorGame|colorPlatform|game|(?=dralen))/,
  渐变: /^(gradient|(?=store|super))/,
}

/**
 * A token that no pattern matches is not shown. colorTextPrimary appears under 文字 as Primary,
 * while white stays whole, as its pattern only looks ahead and consumes nothing. The zero-width
 * spaces let long names break before a capital. A token with several colours gets several codes.
 */
export function ColoursGallery() {
  const tokens = Object.entries(useTheme((theme) => theme.colorScheme))
  return Object.entries(groups).map(([title, start]) => (
    <Exhibit key={title} title={title}>
      <div className={styles.colours}>
        {tokens
          .filter(([token]) => start.test(token))
          .map(([token, value]) => (
            <div key={token}>
              <div className={styles.colour} style={{ background: `var(--${token})` }} />
              {token.replace(start, '').replace(/\B(?=[A-Z])/g, '\u200b')}
              <span>{[value].flat().map(hexadecimal).join(' ')}</span>
            </div>
          ))}
      </div>
    </Exhibit>
  ))
}

/** As designers write it: without the opacity of an opaque colour. */
function hexadecimal(color: unknown): string {
  // Capitals come last because the pattern looks for a small ff: #1a2b3cff becomes 1A2B3C, and
  // #1a2b3c80 becomes 1A2B3C80.
  return cssColor(Number(color)).replace(/ff$/, '').slice(1).toUpperCase()
}
