/** Whether a text is absent, empty or nothing but white space. */
export function blankStr(text: string | null | undefined): boolean {
  return !notBlankStr(text)
}

export function notBlankStr(text: string | null | undefined): text is string {
  return text != null && text.trim() !== ''
}

/** The text, unless it is blank: `mustNotBlank(remark) ?? name`. */
export function mustNotBlank(text: string | null | undefined): string | undefined {
  return notBlankStr(text) ? text : undefined
}

/** Removes the characters that turn the writing direction of what follows them. */
export function sanitizeBidi(text: string): string {
  return text.replace(/[\u202A-\u202E\u2066-\u2069]/g, '')
}

/** A value with its unit, taken apart: "约 12.5 小时" gives "约", "12.5", "小时". */
export function extractToThreeParts(
  text: string,
): readonly [prefix: string, number: string, suffix: string] {
  const parts = /^(\D*)(\d+\.?\d*)(\D*)/.exec(text.replace(/\s/g, ''))
  return parts ? [parts[1] ?? '', parts[2] ?? '', parts[3] ?? ''] : ['', '', '']
}

/** "userHomeV2" gives "user_home_v2", "XMLReader" gives "xml_reader". */
export function camelToSnake(text: string): string {
  return text
    .replace(/([a-z\d])([A-Z])/g, '$1_$2')
    .replace(/([A-Z]+)([A-Z][a-z])/g, '$1_$2')
    .toLowerCase()
}
