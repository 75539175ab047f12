import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { accIcons, icons } from '#app/ui/icons/icons.ts'
import { BrimloColorsLight } from '#app/ui/theme/colorScheme.ts'
import { textLevels } from '#app/ui/theme/textLevels.ts'

const box = { width: 56, height: 32, borderRadius: 6, border: '1px solid var(--colorBorderStrong)' }

export function ColoursGallery() {
  return (
    <>
      <section style={{ display: 'flex', flexWrap: 'wrap', gap: 6 }}>
        {Object.keys(BrimloColorsLight).map((token) => (
          <div key={token} title={token} style={{ ...box, background: `var(--${token})` }} />
        ))}
      </section>
      <section style={{ display: 'flex', flexWrap: 'wrap', gap: '4px 12px' }}>
        {Object.entries(textLevels).map(([name, font]) => (
          <span key={name} style={{ font }}>
            {name} 加速
          </span>
        ))}
      </section>
      <section style={{ display: 'flex', flexWrap: 'wrap', gap: 12 }}>
        {Object.entries({ ...icons, ...accIcons }).map(([name, icon]) => (
          <GlyphIcon key={name} icon={icon} />
        ))}
      </section>
    </>
  )
}
