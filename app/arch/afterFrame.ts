/**
 * Waits until the next frame has been drawn. While the window is minimised no frame comes, so the
 * wait ends after 50 ms at the latest.
 */
export function afterFrame(): Promise<void> {
  return new Promise((resolve) => {
    const timer = setTimeout(done, 50)
    const frame = requestAnimationFrame(() => {
      setTimeout(done, 0)
    })
    function done() {
      clearTimeout(timer)
      cancelAnimationFrame(frame)
      resolve()
    }
  })
}
