/** One box a line: what each six bits become. */
const boxes = [
  'e4d12fb83a6c59070f74e2d1a6cb953841e8d62bfc973a50fc8249175b3ea06d',
  'f18e6b34972dc05a3d47f28ec01a69b50e7ba4d158c6932fd8a13f42b67c05e9',
  'a09e63f51dc7b428d709346a285ecbf1d6498f30b12c5ae71ad069874fe3b52c',
  '7de3069a1285bc4fd8b56f03472c1ae9a690cb7df13e52843f06a1d8945bc72e',
  '2c417ab6853fd0e9eb2c47d150fa3986421bad78f9c5630eb8c71e2d6f09a453',
  'c1af92680d34e75baf427c9561de0b389ef528c3704a1db6432c95fabe17608d',
  '4b2ef08d3c975a61d0b7491ae35c2f8614bdc37eaf6805926bd814a7950fe23c',
  'd2846fb1a93e50c71fd8a374c56b0e927b419ce206adf35821e74a8dfc90356b',
]

// Orders of bits, counted from 1
const start = [58, 60, 62, 64, 57, 59, 61, 63].flatMap((first) => steps(first, -8, 8))
const end = start.map((_, at) => start.indexOf(at + 1) + 1)
const widen = steps(0, 4, 8).flatMap((first) => steps(first, 1, 6).map((at) => ((at + 31) % 32) + 1))
const spread = order('16 7 20 21 29 12 28 17 1 15 23 26 5 18 31 10 2 8 24 14 32 27 3 9 19 13 30 6 22 11 4 25')
const keyStart = order(
  '57 49 41 33 25 17 9 1 58 50 42 34 26 18 10 2 59 51 43 35 27 19 11 3 60 52 44 36 ' +
    '63 55 47 39 31 23 15 7 62 54 46 38 30 22 14 6 61 53 45 37 29 21 13 5 28 20 12 4',
)
const keyPick = order(
  '14 17 11 24 1 5 3 28 15 6 21 10 23 19 12 4 26 8 16 7 27 20 13 2 ' +
    '41 52 31 37 47 55 30 40 51 45 33 48 44 49 39 56 34 53 46 42 50 36 29 32',
)

type Bits = readonly number[]

/**
 * DES in CBC mode with PKCS7 padding, which browsers don't have. It is no protection by itself; the
 * provider asks for it in some forms.
 */
export function desEncrypt(key: string, vector: string, message: Uint8Array): Uint8Array {
  const keys = roundKeys(toBits(new TextEncoder().encode(key)))
  const padding = 8 - (message.length % 8)
  const result = new Uint8Array(message.length + padding).fill(padding)
  result.set(message)
  let last = toBits(new TextEncoder().encode(vector))
  for (let at = 0; at < result.length; at += 8) {
    last = encryptBlock(xor(toBits(result.subarray(at, at + 8)), last), keys)
    result.set(toBytes(last), at)
  }
  return result
}

function encryptBlock(block: Bits, keys: readonly Bits[]): Bits {
  const bits = pick(block, start)
  let [left, right] = [bits.slice(0, 32), bits.slice(32)]
  for (const key of keys) {
    const mixed = xor(pick(right, widen), key)
    const boxed = boxes.flatMap((box, at) => lookUp(box, mixed.slice(at * 6, at * 6 + 6)))
    ;[left, right] = [right, xor(left, pick(boxed, spread))]
  }
  return pick([...right, ...left], end)
}

/** The outer two bits choose the row of a box, the others the place in it. */
function lookUp(box: string, [a = 0, b = 0, c = 0, d = 0, e = 0, f = 0]: Bits): Bits {
  const value = Number.parseInt(box.charAt(a * 32 + f * 16 + b * 8 + c * 4 + d * 2 + e), 16)
  return [value >> 3, (value >> 2) & 1, (value >> 1) & 1, value & 1]
}

function roundKeys(key: Bits): Bits[] {
  const bits = pick(key, keyStart)
  let turned = 0
  return Array.from({ length: 16 }, (_, round) => {
    turned += [0, 1, 8, 15].includes(round) ? 1 : 2
    const halves = [bits.slice(0, 28), bits.slice(28)]
    return pick(halves.flatMap((half) => [...half.slice(turned), ...half.slice(0, turned)]), keyPick)
  })
}

function steps(first: number, step: number, length: number): number[] {
  return Array.from({ length }, (_, at) => first + at * step)
}

function order(text: string): number[] {
  return text.split(' ').map(Number)
}

function pick(bits: Bits, order: readonly number[]): Bits {
  return order.map((at) => bits[at - 1] ?? 0)
}

function xor(a: Bits, b: Bits): Bits {
  return a.map((bit, at) => bit ^ (b[at] ?? 0))
}

function toBits(bytes: Uint8Array): Bits {
  return Array.from(bytes).flatMap((byte) => steps(7, -1, 8).map((at) => (byte >> at) & 1))
}

function toBytes(bits: Bits): number[] {
  return steps(0, 8, bits.length / 8).map((at) => Number.parseInt(bits.slice(at, at + 8).join(''), 2))
}
