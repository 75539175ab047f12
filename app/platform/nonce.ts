const characters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789'
const length = 32

/** Distinguishes this platform's alphabets from those of others. */
const platformConstant = 11

/**
 * The characters that nonces of a day (in UTC) are made of. The provider refuses others, so the rule
 * is part of what both agreed on.
 */
export function nonceAlphabet(secondsSinceEpoch: number): string {
  const date = new Date(secondsSinceEpoch * 1000).toISOString().slice(0, 10)
  const day = Number(date.replaceAll('-', ''))
  const pick = (_: unknown, at: number) =>
    characters.charAt((day * (2 * at + 1) + platformConstant * at) % characters.length)
  return Array.from({ length }, pick).join('')
}

/** Tells a request from all others. */
export function makeNonce(secondsSinceEpoch: number): string {
  const alphabet = nonceAlphabet(secondsSinceEpoch)
  const random = crypto.getRandomValues(new Uint8Array(length))
  return Array.from(random, (byte) => alphabet.charAt(byte % length)).join('')
}
