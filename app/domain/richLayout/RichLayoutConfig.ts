import { choice, int, list, one, real, text } from '#app/arch/records/fields.ts'
import type { JsonMap } from '#app/arch/records/readJson.ts'
import { record } from '#app/arch/records/record.ts'
import { blankStr } from '#app/arch/texts.ts'
import { darkableColor } from '#app/domain/DarkableColor.ts'
import { readAttribute } from '#app/domain/richLayout/attributes.ts'

export class Inset extends record({
  top: real('top').or(0),
  right: real('right').or(0),
  bottom: real('bottom').or(0),
  left: real('left').or(0),
}) {}

/** What each node of a small drawing has that servers put into other records. */
class Node extends record({
  backgroundColor: darkableColor('background_color'),
  inset: one('inset', () => Inset),
  cornerRadius: real('corner_radius'),
  borderWidth: real('border_width'),
  borderColor: darkableColor('border_color'),
  protocol: text('protocol'),
  height: real('height'),
  width: real('width'),
}) {}

/** A row of texts, pictures, lines and gaps. */
export class RichAttributeConfig extends record(
  {
    textAlignment: int('text_alignment').or(1),
    numberOfLines: int('number_of_lines').or(1),
    attrs: list('attrs', () => ({ fromJson: readAttribute })),
  },
  Node,
) {}

/** Nodes side by side, or one under the other when `axis` is 1. */
export class RichStackConfig extends record(
  {
    axis: int('axis').or(0),
    /** Across the axis: 0 stretches, 1 starts, 4 ends, all else centres. */
    alignment: int('alignment').or(3),
    space: int('space'),
    models: list('models', () => ({ fromJson: readRichLayout })),
    type: choice('type', { stack: 'stack' }).or('stack').unreadable('stack'),
  },
  Node,
) {}

export type RichLayoutConfig = RichAttributeConfig | RichStackConfig

export function readRichLayout(json: JsonMap): RichLayoutConfig {
  const { type = null, models } = json
  const name = type === null ? '' : String(type).trim().toLowerCase()
  const holdsNodes = Array.isArray(models) && models.length > 0
  const isStack = name === 'stack' || (blankStr(name) && holdsNodes)
  return (isStack ? RichStackConfig : RichAttributeConfig).fromJson(json)
}
