const itemsJsonBinding = /("items_json"\s*:\s*)("(?:\\.|[^"\\])*")/g

/**
 * Puts whole values where a template names them as "items_json": as one escaped text, so that the
 * template stays JSON. `transform` fills the parameters into all the rest.
 */
export function replaceUiDslItemsJsonBindings(
  template: string,
  bindings: Readonly<Record<string, unknown>>,
  transform: (text: string) => string,
): string {
  if (Object.hasOwn(bindings, '')) return transform(template)
  let output = ''
  let position = 0
  for (const match of template.matchAll(itemsJsonBinding)) {
    const [whole, start = '', literal = ''] = match
    const value = boundValue(bindings, literal)
    if (value === undefined) continue
    output += transform(template.slice(position, match.index + start.length)) + value
    position = match.index + whole.length
  }
  return output + transform(template.slice(position))
}

/** The JSON of what a quoted name is bound to. */
function boundValue(bindings: Readonly<Record<string, unknown>>, literal: string) {
  try {
    const name = JSON.parse(literal) as string
    const value = Object.hasOwn(bindings, name) ? bindings[name] : null
    return value == null ? undefined : JSON.stringify(value)
  } catch {
    return undefined
  }
}
