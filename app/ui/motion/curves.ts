/** Maps the part of the time that has passed, 0 to 1, to the part of the way. */
export type Curve = (time: number) => number

export const ease = cubic(0.25, 0.1, 0.25, 1)
export const easeIn = cubic(0.42, 0, 1, 1)
export const easeOut = cubic(0, 0, 0.58, 1)

/** The curve of CSS's `cubic-bezier()`. */
function cubic(x1: number, y1: number, x2: number, y2: number): Curve {
  const at = (a: number, b: number, t: number) =>
    3 * a * t * (1 - t) ** 2 + 3 * b * t ** 2 * (1 - t) + t ** 3
  return (time) => {
    if (time <= 0 || time >= 1) return Math.min(1, Math.max(0, time))
    let [low, high] = [0, 1]
    while (high - low > 1e-5) {
      const middle = (low + high) / 2
      if (at(x1, x2, middle) < time) low = middle
      else high = middle
    }
    return at(y1, y2, low)
  }
}
