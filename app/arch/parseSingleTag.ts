/** A tag of the small markup that users' texts hold: `<a href="…">hi <b>there</b></a>`. */
interface TagElement {
  readonly name: string
  readonly attributes: ReadonlyMap<string, string>
  /** Tags and the texts between them. */
  readonly children: readonly (TagElement | string)[]
}

/** Reads the first tag of a text; what it encloses only when its end is that of the text. */
export function parseSingleTag(text: string): TagElement {
  const opening = /<(\w+)(\s[^>]*|\/)?>/.exec(text)
  if (!opening) throw new SyntaxError(`Invalid tag format: ${text}`)
  const [tag, name = '', attributes = ''] = opening
  const end = new RegExp(`</${name}\\s*>$`).exec(text)?.index ?? 0
  const inner = text.slice(opening.index + tag.length, end)
  return { name, attributes: readAttributes(attributes), children: readChildren(inner) }
}

/** All texts below a tag, joined. */
export function childrenToPlainString({ children }: TagElement): string {
  return children
    .map((child) => (typeof child === 'string' ? child : childrenToPlainString(child)))
    .join('')
}

/** Quotes around a value don't count; white space ends it all the same. */
function readAttributes(text: string): ReadonlyMap<string, string> {
  const attributes = new Map<string, string>()
  for (const part of text.replace(/\/$/, '').split(/\s+/)) {
    const at = part.indexOf('=')
    const value = part
      .slice(at + 1)
      .replace(/^["']/, '')
      .replace(/["']$/, '')
    if (at > 0 && value) attributes.set(part.slice(0, at), value)
  }
  return attributes
}

function readChildren(text: string): readonly (TagElement | string)[] {
  const children: (TagElement | string)[] = []
  let at = 0
  while (at < text.length) {
    const end = text[at] === '<' ? endOfTag(text, at) : undefined
    if (end !== undefined) {
      children.push(parseSingleTag(text.slice(at, end)))
      at = end
      continue
    }
    // The "<" of a tag that never ends is dropped, and the rest of the tag is text.
    const start = text[at] === '<' ? at + 1 : at
    const next = text.indexOf('<', start)
    at = next < 0 ? text.length : next
    const plain = text.slice(start, at).trim()
    if (plain) children.push(plain)
  }
  return children
}

/** Where the next tag from here closes, if it does. */
function endOfTag(text: string, start: number): number | undefined {
  const opening = /<(\w+)[^>]*>/.exec(text.slice(start))
  if (!opening) return undefined
  const closing = `</${opening[1]}>`
  const at = text.indexOf(closing, start + opening.index + opening[0].length)
  return at < 0 ? undefined : at + closing.length
}
