/** A name that holds one of these words names a secret: "access_token", "old_pwd", "set-cookie". */
const name = String.raw`(?:pkey|token|passw|pwd|secret|id_card|cookie|authorization)[\w-]{0,30}`

const forms = [
  // Cookie: a=b; c=d
  String.raw`((?:cookie|authorization)[\w-]{0,30}\s*:)[^\r\n]*`,
  // "pkey":"…" and token=…, with the quotes of a text in a text (\") or cut off before the end
  String.raw`(${name}(?:\\*["'])?\s*[:=]\s*)(?:(?<quote>\\*["'])[^]*?(?:(?<!\\)\k<quote>|$)|[[{][^\]}]*|[^\s&;,"<>}\]\\]+)`,
  // ["cookie","…"]
  String.raw`(${name}\\*"\s*,\s*)\\*"[^"]*"(?=\s*\])`,
  // %22pkey%22%3A%22…%22 and token%3D…%26, however often encoded
  String.raw`(${name}(?:%(?:25)*22)?%(?<level>(?:25)*)3[ad](?:%\k<level>22)?)(?:(?!%\k<level>(?:22|26|2c|7d))[^\s&"])+`,
]

// Each form keeps its first group; "quote" and "level" are counted between them.
const secrets = new RegExp(forms.join('|'), 'gi')

/** Blanks login keys, cookies, tokens, passwords and other secrets, wherever a text names them. */
export function maskSecrets(text: string): string {
  return text.replace(secrets, '$1$2$4$5***')
}
