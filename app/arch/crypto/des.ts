type Bits = readonly number[]

// Orders of bits, counted from 1
const first = [58, 60, 62, 64, 57, 59, 61, 63].flatMap((start) => steps(start, -8, 8))
const last = first.map((_, at) => first.indexOf(at + 1) + 1)
const spread = order(
  '16 7 20 21 29 12 28 17 1 15 23 26 5 18 31 10 2 8 24 14 32 27 3 9 19 13 30 6 22 11 4 25',
)
const keyStart = order(
  '57 49 41 33 25 17 9 1 58 50 42 34 26 18 10 2 59 51 43 35 27 19 11 3 60 52 44 36 ' +
    '63 55 47 39 31 23 15 7 62 54 46 38 30 22 14 6 61 53 45 37 29 21 13 5 28 20 12 4',
)
const keyPick = order(
  '14 17 11 24 1 5 3 28 15 6 21 10 23 19 12 4 26 8 16 7 27 20 13 2 ' +
    '41 52 31 37 47 55 30 40 51 45 33 48 44 49 39 56 34 53 46 42 50 36 29 32',
)

/** What each box makes of its six bits, already spread over the half of a block. */
const boxes = [
  'e4d12fb83a6c59070f74e2d1a6cb953841e8d62bfc973a50fc8249175b3ea06d',
  'f18e6b34972dc05a3d47f28ec01a69b50e7ba4d158c6932fd8a13f42b67c05e9',
  'a09e63f51dc7b428d709346a285ecbf1d6498f30b12c5ae71ad069874fe3b52c',
  '7de3069a1285bc4fd8b56f03472c1ae9a690cb7df13e52843f06a1d8945bc72e',
  '2c417ab6853fd0e9eb2c47d150fa3986421bad78f9c5630eb8c71e2d6f09a453',
  'c1af92680d34e75baf427c9561de0b389ef528c3704a1db6432c95fabe17608d',
  '4b2ef08d3c975a61d0b7491ae35c2f8614bdc37eaf6805926bd814a7950fe23c',
  'd2846fb1a93e50c71fd8a374c56b0e927b419ce206adf35821e74a8dfc90356b',
].map((box, at) =>
  steps(0, 1, 64).map((six) => {
    // The outer two bits choose the row.
    const place = (six & 32) | ((six & 1) << 4) | ((six >> 1) & 15)
    const value = Number.parseInt(box.charAt(place), 16) << (28 - 4 * at)
    return toNumber(pick(toBits(value, 32), spread))
  }),
)

/**
 * DES in CBC mode with PKCS7 padding, which browsers don't have. It hardly protects anything; some
 * of the provider's forms ask for it.
 */
export function desEncrypt(key: Uint8Array, vector: string, message: Uint8Array): Uint8Array {
  const keys = roundKeys(key)
  const padding = 8 - (message.length % 8)
  const result = new Uint8Array(message.length + padding).fill(padding)
  result.set(message)
  let previous: Uint8Array = new TextEncoder().encode(vector)
  for (let at = 0; at < result.length; at += 8) {
    previous = cipherBlock(mix(result.subarray(at, at + 8), previous), keys)
    result.set(previous, at)
  }
  return result
}

/** Fails when the key doesn't fit. */
export function desDecrypt(key: Uint8Array, vector: string, sealed: Uint8Array): Uint8Array {
  if (sealed.length % 8 !== 0) {
    throw new RangeError('Invalid data length, data must be a multiple of 8 bytes.')
  }
  const keys = roundKeys(key).reverse()
  const result = new Uint8Array(sealed.length)
  let previous: Uint8Array = new TextEncoder().encode(vector)
  for (let at = 0; at < sealed.length; at += 8) {
    const block = sealed.subarray(at, at + 8)
    result.set(mix(cipherBlock(block, keys), previous), at)
    previous = block
  }
  const padding = result.at(-1) ?? 0
  const end = result.length - padding
  if (padding < 1 || padding > 8 || !result.subarray(end).every((byte) => byte === padding)) {
    throw new Error('The padding is broken')
  }
  return result.subarray(0, end)
}

function mix(block: Uint8Array, previous: Uint8Array): Uint8Array {
  return block.map((byte, at) => byte ^ (previous[at] ?? 0))
}

/** Seals a block; with the keys in reverse order it opens one. */
function cipherBlock(block: Uint8Array, keys: readonly Bits[]): Uint8Array {
  const bits = pick(blockBits(block), first)
  let [left, right] = [toNumber(bits.slice(0, 32)), toNumber(bits.slice(32))]
  for (const key of keys) {
    let mixed = left
    for (const [at, box] of boxes.entries()) {
      // Six bits each, which overlap with those of the neighbours and go round at the ends.
      const turn = 27 - 4 * at
      const six = ((right >>> turn) | (right << (32 - turn))) & 63
      mixed ^= box[six ^ (key[at] ?? 0)] ?? 0
    }
    ;[left, right] = [right, mixed]
  }
  const result = pick([...toBits(right, 32), ...toBits(left, 32)], last)
  return Uint8Array.from(steps(0, 8, 8), (at) => toNumber(result.slice(at, at + 8)))
}

/** For each round, the six bits that each box gets. */
function roundKeys(key: Uint8Array): Bits[] {
  if (key.length !== 8) {
    throw new RangeError('Invalid DES key size. Key must be exactly 8 bytes long.')
  }
  const halves = [keyStart.slice(0, 28), keyStart.slice(28)].map((order) =>
    pick(blockBits(key), order),
  )
  let turned = 0
  return steps(0, 1, 16).map((round) => {
    turned += [0, 1, 8, 15].includes(round) ? 1 : 2
    const bits = halves.flatMap((half) => [...half.slice(turned), ...half.slice(0, turned)])
    const picked = pick(bits, keyPick)
    return steps(0, 6, 8).map((at) => toNumber(picked.slice(at, at + 6)))
  })
}

function steps(from: number, step: number, count: number): number[] {
  return Array.from({ length: count }, (_, at) => from + at * step)
}

function order(text: string): number[] {
  return text.split(' ').map(Number)
}

function pick(bits: Bits, order: readonly number[]): Bits {
  return order.map((at) => bits[at - 1] ?? 0)
}

function toBits(value: number, count: number): Bits {
  return steps(count - 1, -1, count).map((at) => (value >>> at) & 1)
}

function toNumber(bits: Bits): number {
  return bits.reduce((value, bit) => (value << 1) | bit, 0)
}

function blockBits(block: Uint8Array): Bits {
  return Array.from(block).flatMap((byte) => toBits(byte, 8))
}
