/** Width of the phone's screen in logical pixels. A browser tab is wider than any phone. */
export function screenWidth(): number {
  const { innerWidth = 412 } = globalThis
  return innerWidth < 600 ? innerWidth : 412
}
