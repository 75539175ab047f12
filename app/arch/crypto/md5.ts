const shifts = [7, 12, 17, 22, 5, 9, 14, 20, 4, 11, 16, 23, 6, 10, 15, 21]
const sines = Array.from({ length: 64 }, (_, at) =>
  Math.floor(Math.abs(Math.sin(at + 1)) * 2 ** 32),
)

/** The MD5 of a text, which protects nothing any more but is what the provider's forms ask for. */
export function md5Convert(text: string): string {
  const message = new TextEncoder().encode(text)
  const padded = new Uint8Array(Math.ceil((message.length + 9) / 64) * 64)
  padded.set(message)
  padded[message.length] = 0x80
  const words = new DataView(padded.buffer)
  words.setBigUint64(padded.length - 8, BigInt(message.length) * 8n, true)

  const digest = new Uint32Array([0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476])
  for (let block = 0; block < padded.length; block += 64) {
    let [a = 0, b = 0, c = 0, d = 0] = digest
    for (let step = 0; step < 64; step++) {
      const round = step >> 4
      const word = words.getUint32(block + 4 * wordOf(round, step), true)
      const sum = a + mix(round, b, c, d) + word + (sines[step] ?? 0)
      const shift = shifts[round * 4 + (step % 4)] ?? 0
      const next = b + ((sum << shift) | ((sum | 0) >>> (32 - shift)))
      ;[a, b, c, d] = [d, next | 0, b, c]
    }
    for (const [at, value] of [a, b, c, d].entries()) digest[at] = (digest[at] ?? 0) + value
  }
  return Array.from(new Uint8Array(digest.buffer), (byte) =>
    byte.toString(16).padStart(2, '0'),
  ).join('')
}

function wordOf(round: number, step: number): number {
  return ([step, 5 * step + 1, 3 * step + 5, 7 * step][round] ?? 0) % 16
}

function mix(round: number, b: number, c: number, d: number): number {
  if (round === 0) return (b & c) | (~b & d)
  if (round === 1) return (b & d) | (c & ~d)
  return round === 2 ? b ^ c ^ d : c ^ (b | ~d)
}
