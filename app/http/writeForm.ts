/**
 * Writes values as a form: lists as repeated names, objects as "name[key]", absent values not at
 * all.
 */
export function writeForm(values: Readonly<Record<string, unknown>>): string {
  const form = new URLSearchParams()
  for (const [name, value] of Object.entries(values)) append(form, name, value)
  return form.toString()
}

/** Sets the parameters of an address in the same way, in place of those of the same name. */
export function setParameters(url: URL, values: Readonly<Record<string, unknown>>): void {
  for (const [name, value] of Object.entries(values)) {
    url.searchParams.delete(name)
    append(url.searchParams, name, value)
  }
}

function append(form: URLSearchParams, name: string, value: unknown): void {
  if (value === undefined || value === null) return
  if (Array.isArray(value)) {
    for (const item of value) append(form, name, item)
  } else if (typeof value === 'object') {
    for (const [key, item] of Object.entries(value)) append(form, `${name}[${key}]`, item)
  } else {
    form.append(name, String(value))
  }
}
