/*
 * Parses small pieces of markup and compares the resulting trees in a compact notation, then
 * checks the plain text of a tree and the error for text without a tag.
 */
import { expect, test } from 'vitest'
import { childrenToPlainString, parseSingleTag } from '#app/arch/parseSingleTag.ts'

/** A tag as "name{attributes}[children]". */
function write(text: string): string {
  // Calls itself for nested tags; texts are shown as they are, with "|" between siblings.
  const show = (tag: ReturnType<typeof parseSingleTag> | string): string => {
    if (typeof tag === 'string') return tag
    const attributes = [...tag.attributes].map((pair) => pair.join('='))
    return `${tag.name}{${attributes}}[${tag.children.map(show).join('|')}]`
  }
  return show(parseSingleTag(text))
}

// Of a repeated attribute the last counts, and those lacking a name or a value are dropped. Text
// around the outer tag is ignored, as is a stray end tag, while an unclosed `<br>` stays behind as
// the text "br>2".
test.each([
  [`<a href="x" target='_blank'>hi <b>there</b></a>`, 'a{href=x,target=_blank}[hi|b{}[there]]'],
  ['早 <a id=1 id=2 =3 4 e="" q=a=b>x</a >', 'a{id=2,q=a=b}[x]'],
  ['<img src=a.png/>', 'img{src=a.png}[]'],
  ['<a-b><a\n>1</a> ', 'a{}[]'],
  ['<a><a>1</a>2</a>', 'a{}[a{}[1]|2]'],
  ['<p>1<br>2 <</p>', 'p{}[1|br>2]'],
  ['<p></b> <b>1</b></p>', 'p{}[b{}[1]]'],
])('%s is %s', (text, tree) => {
  expect(write(text)).toBe(tree)
})

test('gives the texts alone; a text without a tag is refused', () => {
  const tag = parseSingleTag('<a><i>恭喜</i><b>你<u>们</u></b></a>')
  expect(childrenToPlainString(tag)).toBe('恭喜你们')
  // A "<" followed by a space doesn't open a tag.
  expect(() => parseSingleTag('2 < 3')).toThrow('Invalid tag format: 2 < 3')
})
