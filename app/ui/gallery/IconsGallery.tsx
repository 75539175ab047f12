/*
 * Shows the icons of both tables in grids of four columns, each above the name by which code
 * refers to it.
 */
import { Exhibit, Specimen } from '#app/ui/gallery/Exhibit.tsx'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { accIcons, icons } from '#app/ui/icons/icons.ts'

/**
 * The keys are the titles of the sections, in this order.
 */
const tables = { 通用: icons, 加速器: accIcons }

export function IconsGallery() {
  return Object.entries(tables).map(([title, table]) => (
    <Exhibit key={title} title={title}>
      <div style={{ display: 'grid', gridTemplateColumns: 'repeat(4, 1fr)', gap: '24px 0' }}>
        {Object.entries(table).map(([name, icon]) => (
          <Specimen key={name} label={name}>
            <GlyphIcon icon={icon} size={28} />
          </Specimen>
        ))}
      </div>
    </Exhibit>
  ))
}
