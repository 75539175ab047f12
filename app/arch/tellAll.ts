/**
 * Calls each listener that is still there. One that fails holds up neither the others nor the
 * caller: its error is thrown apart.
 */
export function tellAll<Listener>(
  listeners: ReadonlySet<Listener>,
  tell: (listener: Listener) => void,
): void {
  for (const listener of [...listeners]) {
    if (!listeners.has(listener)) continue
    try {
      tell(listener)
    } catch (error) {
      queueMicrotask(() => {
        throw error
      })
    }
  }
}
