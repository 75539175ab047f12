let segmenter: Intl.Segmenter | undefined

/** Characters as people count them: an emoji is one, whatever it is made of. */
function characters(text: string): string[] {
  segmenter ??= new Intl.Segmenter()
  return Array.from(segmenter.segment(text), ({ segment }) => segment)
}

/**
 * Takes back the end of what was just typed or pasted, as far as the text has become too long.
 * Answers the text before and behind the cursor. One that was too long before may stay so.
 */
export function fitTyped(
  text: string,
  cursor: number,
  before: string,
  maxLength: number,
): readonly [head: string, tail: string] {
  const head = text.slice(0, cursor)
  const tail = text.slice(cursor)
  if (text.length <= maxLength) return [head, tail]
  const excess = characters(text).length - Math.max(maxLength, characters(before).length)
  if (excess <= 0) return [head, tail]
  return [characters(head).slice(0, -excess).join(''), tail]
}
