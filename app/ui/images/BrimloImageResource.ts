import { text } from '#app/arch/records/fields.ts'
import { readJson } from '#app/arch/records/readJson.ts'
import { record } from '#app/arch/records/record.ts'
import { DarkableColor, darkableColor } from '#app/domain/DarkableColor.ts'
import type { Brightness } from '#app/ui/theme/colorScheme.ts'

/** A picture of the server, which may look different in light and dark themes. */
export class BrimloImageResource extends record({
  url: text('url'),
  light: text('light'),
  dark: text('dark'),
  /** For either theme. */
  normal: text('normal'),
  /** Stands in when the others can't be loaded. */
  backup: text('backup'),
  /** Fills the picture's shape. */
  color: darkableColor('color'),
}) {
  /**
   * Reads a JSON object, or an address with one parameter behind "#": `a.png#dark_url=b.png`,
   * `a.png#backup_url=b.png`, `a.png#tint_color=%23FF14191E%23FFE1E2E3`.
   */
  static parse(text: string): BrimloImageResource {
    const trimmed = text.trim()
    if (trimmed.startsWith('{')) return BrimloImageResource.fromJson(readJson(trimmed))
    const [, url = '', name = '', raw = ''] = /^([^#]*)(?:#([^=&]+)=([^&]*))?/.exec(trimmed) ?? []
    const value = decode(raw)
    switch (name.toLowerCase()) {
      case 'dark_url':
        return new BrimloImageResource(value ? { light: url, dark: value } : { url })
      case 'backup_url':
        return new BrimloImageResource({ url, backup: value })
      case 'tint_color':
        return new BrimloImageResource({ url, color: DarkableColor.fromJson(value) })
      default:
        return new BrimloImageResource({ url })
    }
  }

  /** The address for a theme; an empty text when there is none. */
  majorUrl(brightness: Brightness): string {
    return this[brightness] || this.normal || this.url || this.backup || ''
  }

  /** What may be fetched for a theme, the first choice first. */
  addresses(brightness: Brightness): string[] {
    const all = new Set([this.majorUrl(brightness), this.backup ?? ''])
    return [...all].filter((address) => /^https?:\/\//i.test(address))
  }
}

/** Some servers write the value as it is, where a "%" means nothing. */
function decode(value: string): string {
  try {
    return decodeURIComponent(value)
  } catch {
    return value
  }
}
