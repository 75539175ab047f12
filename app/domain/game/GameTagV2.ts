import type { Field, Kind } from '#app/arch/records/Field.ts'
import { choiceKind, custom, int, one, text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'
import { darkableColor } from '#app/domain/DarkableColor.ts'
import { readView } from '#app/domain/uiDsl/readView.ts'

/** A member by its number; the number as a text names none. */
function byNumber<const Wire extends Readonly<Record<string, number>>>(
  key: string,
  wire: Wire,
): Field<keyof Wire & string, undefined, undefined> {
  const kind = choiceKind(wire)
  const read: Kind<keyof Wire & string>['read'] = (value) =>
    typeof value === 'number' ? kind.read(value) : undefined
  return custom(key, { ...kind, read })
}

export class GameTagV2 extends record({
  type: byNumber('type', { clickable: 1, nonClickable: 2, uidsl: 3 }),
  text: text('text'),
  protocol: text('protocol'),
  style: byNumber('style', { normal: 0, highlighted: 1 }).unreadable('normal'),
  /** Drawn in place of the text by tags of the type `uidsl`. */
  uidsl: one('uidsl', () => ({ fromJson: readView })),
  fontName: text('font_name'),
  fontSize: int('font_size'),
  color: darkableColor('color'),
  bgColor: darkableColor('bg_color'),
}) {}
