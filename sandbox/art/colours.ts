/** Mixes two colours, written as six hex digits: 0 gives the first, 1 the second. */
export function mix(a: string, b: string, share: number): string {
  const channel = (at: number) => {
    const [from, to] = [a, b].map((colour) => Number.parseInt(colour.slice(at, at + 2), 16))
    return Math.round(Number(from) + (Number(to) - Number(from)) * share)
      .toString(16)
      .padStart(2, '0')
  }
  return channel(0) + channel(2) + channel(4)
}

/** Light is warm and shadow bluish, so that things of any colour seem to stand under one sky. */
export function lighter(colour: string, share: number): string {
  return mix(colour, 'fff6dc', share)
}

export function darker(colour: string, share: number): string {
  return mix(colour, '140a33', share)
}
