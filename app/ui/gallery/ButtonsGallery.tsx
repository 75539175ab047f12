/*
 * Shows the app's button in its looks, sizes and fillings, and then inside a tappable row. Most
 * samples are built by mapping over short lists of names, so a new variant or size is added to a
 * list and not to the markup. The single piece of state belongs to the wish list button, whose
 * label changes with each press.
 */
import { useState } from 'react'
import { BrimloButton } from '#app/ui/buttons/BrimloButton.tsx'
import styles from '#app/ui/gallery/ButtonsGallery.module.css'
import { Exhibit } from '#app/ui/gallery/Exhibit.tsx'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { icons } from '#app/ui/icons/icons.ts'
import { BrimloInkWell } from '#app/ui/ink/BrimloInkWell.tsx'

/**
 * Kept as literals, since the button's variant takes particular names and not any string. Each
 * name becomes one row of two buttons, the usual one and the disabled one, so five names fill ten
 * cells under the two headings.
 */
const variants = ['filled', 'gradient', 'weak', 'outlined', 'correct'] as const
/**
 * These are shown one below the other; s24, s20 and the size that follows the content share a row
 * further down.
 */
const sizes = ['s44', 's42', 's40', 's36', 's32', 's30'] as const

export function ButtonsGallery() {
  // Starts as not followed. The icon stays the same in both states and only the text tells them
  // apart.
  const [follows, setFollows] = useState(false)
  // The inner keys, 'false' and 'true', repeat from variant to variant, which is fine because
  // React compares keys within one array only. The names of the coloured gradients are put
  // together from their endings: 'Blue' gives var(--gradientBlue), so each ending needs a theme
  // variable of that name.
  return (
    <>
      <Exhibit title="外观">
        <div className={styles.variants}>
          <span>常态</span>
          <span>不可用</span>
          {variants.map((variant) =>
            [false, true].map((disabled) => (
              <BrimloButton
                key={`${disabled}`}
                variant={variant}
                size="s40"
                gradient="var(--gradientBlue)"
                disabled={disabled}
              >
                {variant}
              </BrimloButton>
            )),
          )}
        </div>
      </Exhibit>
      <Exhibit title="尺寸">
        {sizes.map((size) => (
          <BrimloButton key={size} variant="weak" size={size}>
            {size}
          </BrimloButton>
        ))}
        <div className={styles.row}>
          {(['s24', 's20'] as const).map((size) => (
            <div key={size}>
              <BrimloButton variant="filled" size={size}>
                {size}
              </BrimloButton>
            </div>
          ))}
          <BrimloButton variant="outlined" size="content" padding="6px 12px">
            随内容大小
          </BrimloButton>
        </div>
      </Exhibit>
      <Exhibit title="渐变与流光">
        <BrimloButton variant="gradient" size="s44" gradient="var(--gradientDeepBlack)" flowLight>
          <span style={{ color: 'var(--colorTextInverse)' }}>立即加速</span>
        </BrimloButton>
        <div className={styles.columns}>
          {['Blue', 'Green', 'Red'].map((name) => (
            <BrimloButton
              key={name}
              variant="gradient"
              size="s36"
              gradient={`var(--gradient${name})`}
            >
              {name}
            </BrimloButton>
          ))}
        </div>
      </Exhibit>
      <Exhibit title="图标">
        <BrimloButton
          variant="weak"
          size="s44"
          leading={<GlyphIcon icon={icons.follow} size={16} />}
          onPressed={() => setFollows(!follows)}
        >
          <span className={styles.beside}>{follows ? '已加入心愿单' : '加入心愿单'}</span>
        </BrimloButton>
      </Exhibit>
      <Exhibit title="整行可点，按钮各管各的">
        <BrimloInkWell role="link" borderRadius={8} onTap={() => {}}>
          <div className={styles.card}>
            <GlyphIcon icon={icons.logo} size={32} />
            <div>
              星海远征
              <small>开放世界 · 多人联机</small>
            </div>
            <BrimloButton variant="filled" size="s24">
              加速
            </BrimloButton>
          </div>
        </BrimloInkWell>
      </Exhibit>
    </>
  )
}
