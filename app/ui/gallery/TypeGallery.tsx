/*
 * Shows the theme's fonts, text colours and number faces on sample text. The exhibits loop over
 * tables, so a new entry in one of them adds a sample without a change to the markup.
 */
import { Exhibit, Specimen } from '#app/ui/gallery/Exhibit.tsx'
import { textLevels } from '#app/ui/theme/textLevels.ts'

const columns = { display: 'grid', gridTemplateColumns: '1fr 1fr', gap: '6px 16px' }
/**
 * Baseline alignment keeps the small name on the same text line as its sample, whatever the size
 * of that.
 */
const line = { display: 'flex', justifyContent: 'space-between', alignItems: 'baseline' }
/**
 * The value ends the name of a CSS variable: Secondary becomes --colorTextSecondary.
 */
const colourings = { 主要: 'Primary', 次要: 'Secondary', 辅助: 'Tertiary', 占位: 'Placeholder' }
/**
 * Family and weight go into a font shorthand such as 700 28px/1 Oswald. The family isn't quoted
 * there, so it has to be a valid name without quotes.
 */
const figures = { PublicSansModified: 700, Oswald: 700, ALIBABA: 700 }

export function TypeGallery() {
  return (
    <>
      <Exhibit title="字号">
        <div style={columns}>
          {Object.entries(textLevels).map(([name, font]) => (
            <div key={name} style={{ ...line, font }}>
              畅玩每一局
              <small style={{ font: 'var(--regular10)', color: 'var(--colorTextTertiary)' }}>
                {name}
              </small>
            </div>
          ))}
        </div>
      </Exhibit>
      <Exhibit title="颜色" inRows>
        {Object.entries(colourings).map(([name, token]) => (
          <span key={token} style={{ font: 'var(--medium16)', color: `var(--colorText${token})` }}>
            {name}文字
          </span>
        ))}
        <span style={{ font: 'var(--medium16)', color: 'var(--colorActionLink)' }}>链接</span>
      </Exhibit>
      <Exhibit title="数字" inRows>
        {Object.entries(figures).map(([family, weight]) => (
          <Specimen key={family} label={family}>
            <div style={{ font: `${weight} 28px/1 ${family}` }}>12,480</div>
          </Specimen>
        ))}
      </Exhibit>
    </>
  )
}
