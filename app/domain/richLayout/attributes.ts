/*
 * Turns each entry of a row's `attrs` into the record for its kind of content. The `type` in the
 * JSON picks a class from a table and that class reads the entry, while a type that the table
 * lacks throws a `FormatException`. Pictures have an extra reader that brings three ways of
 * sending addresses into one shape.
 */
import { custom, int, real, text } from '#app/arch/records/fields.ts'
import { FormatException, isJsonMap, type JsonMap, readJson } from '#app/arch/records/readJson.ts'
import { type ReaderOf, record } from '#app/arch/records/record.ts'
import { darkableColor } from '#app/domain/DarkableColor.ts'

/** A picture's addresses for light and dark surroundings. */
export interface DarkableImage {
  readonly light?: string
  readonly dark?: string
}

/** One address for both, an object of two, or the JSON text of one. */
function readDarkableImage(value: unknown): DarkableImage | undefined {
  if (typeof value === 'string') {
    // An opening brace marks JSON text, which is parsed and then read as an object; `a.png` would
    // serve as both addresses.
    return value.startsWith('{')
      ? readDarkableImage(readJson(value))
      : { light: value, dark: value }
  }
  if (!isJsonMap(value)) return undefined
  const { light = null, dark = null } = value
  const isAddress = (address: unknown) => address === null || typeof address === 'string'
  // One address of a wrong kind discards both: `light` 5 with `dark` 'd' gives undefined.
  if (!isAddress(light) || !isAddress(dark)) return undefined
  // Spreading false adds nothing, so a null address leaves its key out.
  return { ...(light !== null && { light }), ...(dark !== null && { dark }) } as DarkableImage
}

/** Every attribute moves up by `offset` pixels. */
export class TextAttribute extends record({
  text: text('text').must(),
  color: darkableColor('color'),
  fontName: text('font_name'),
  fontSize: real('font_size'),
  backgroundColor: darkableColor('background_color'),
  offset: real('offset').or(0),
  /** In pixels. */
  lineHeight: real('line_height'),
  underlineColor: darkableColor('underlineColor'),
  /** 1 strikes the text through. */
  strikeStyle: int('strike_style').or(0),
  type: text('type').or('text'),
}) {}

export class ImageAttribute extends record({
  width: real('width'),
  height: real('height'),
  image: text('image'),
  /** Preferred to `image`. */
  imageNew: custom<DarkableImage>('image_new', {
    read: readDarkableImage,
    write: ({ light = null, dark = null }) => ({ light, dark }),
  }).or({}),
  offset: real('offset').or(0),
  cornerRadius: real('corner_radius'),
  /** 0 stands at the bottom of the row. */
  textAlignment: int('text_alignment').or(1),
  imageColor: darkableColor('image_color'),
  type: text('type').or('image'),
}) {}

export class LineAttribute extends record({
  width: real('width').or(0.5),
  height: real('height').or(10),
  color: darkableColor('color'),
  offset: real('offset').or(0),
  type: text('type').or('line'),
}) {}

/**
 * A missing width gives 0.5, but an unreadable one such as `abc` gives 0.
 */
export class SpacerAttribute extends record({
  width: real('width').or(0.5),
  type: text('type').or('spacer'),
}) {}

export type Attribute = TextAttribute | ImageAttribute | LineAttribute | SpacerAttribute

/**
 * A `Map` has no inherited entries, so `constructor` finds nothing here. Keys must be in lower
 * case to match the lookup.
 */
const readers = new Map<string, ReaderOf<Attribute>>([
  ['text', TextAttribute],
  ['image', ImageAttribute],
  ['line', LineAttribute],
  ['spacer', SpacerAttribute],
])

export function readAttribute(json: JsonMap): Attribute {
  // `TEXT` finds `text`, but spaces are not trimmed. A missing type becomes the text `undefined`,
  // which has no entry.
  const reader = readers.get(String(json.type).toLowerCase())
  if (!reader) throw new FormatException(`Unimplemented attribute type: ${json.type ?? null}`)
  return reader.fromJson(json)
}
