/** Characters as people count them: an emoji is one, whatever it is made of. */
const characters = new Intl.Segmenter()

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
  const excess = count(text) - Math.max(maxLength, count(before))
  if (excess <= 0) return [head, tail]
  const kept = [...characters.segment(head)].slice(0, -excess)
  return [kept.map(({ segment }) => segment).join(''), tail]
}

function count(text: string): number {
  return [...characters.segment(text)].length
}
