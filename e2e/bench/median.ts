export function median(values: readonly number[]): number {
  return values.toSorted((a, b) => a - b)[values.length >> 1] as number
}

/** The median time of `run` in milliseconds, after some runs that don't count. */
export function time(run: () => void, runs = 60): number {
  for (let warmUp = 0; warmUp < 20; warmUp++) run()
  const times = Array.from({ length: runs }, () => {
    const start = performance.now()
    run()
    return performance.now() - start
  })
  return median(times)
}
