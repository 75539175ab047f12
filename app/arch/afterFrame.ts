/**
 * Waits until the next frame has been drawn. While the window is minimised no frame comes, so the
 * wait ends after 50 ms at the latest.
 */
export function afterFrame(): Promise<void> {
  return new Promise((resolve) => {
    // In two steps: a task that holds up the frame holds up a timer too, which must not win then.
    let timer = setTimeout(() => {
      timer = setTimeout(done, 25)
    }, 25)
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
