/** A promise that others settle, once. */
export interface Signal {
  readonly promise: Promise<void>
  settle(error?: Error): void
}

export function makeSignal(): Signal {
  let settle: Signal['settle'] = () => {}
  const promise = new Promise<void>((resolve, reject) => {
    settle = (error) => (error ? reject(error) : resolve())
  })
  promise.catch(() => {}) // Nobody may be waiting.
  return { promise, settle }
}
