export function median(values: readonly number[]): number {
  return values.toSorted((a, b) => a - b)[values.length >> 1] as number
}

/** How many times longer `run` takes than `base`: measured in turn, since a machine's pace changes. */
export function compare(run: () => void, base: () => void): number {
  const ratios = Array.from({ length: 150 }, () => {
    const start = performance.now()
    run()
    const middle = performance.now()
    base()
    return (middle - start) / (performance.now() - middle)
  })
  // The first runs are those of a cold machine.
  return median(ratios.slice(50))
}
