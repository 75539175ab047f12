const steps = [1, 1.5, 2, 2.5, 3, 4, 5, 6, 8, 10]

/** The top of an axis that begins at 0: a round number with some room over the highest value. */
export function calculateAxisRange(highest: number): number {
  if (highest <= 0) return 10
  if (highest < 1) return highest * 10
  const wanted = highest * 1.2
  const magnitude = 10 ** (String(Math.trunc(wanted)).length - 1)
  return magnitude * (steps.find((step) => step >= wanted / magnitude) ?? 10)
}
