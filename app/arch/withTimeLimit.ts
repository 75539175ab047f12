/** Fails when a promise takes longer than so many milliseconds; the user may read why. */
export async function withTimeLimit<T>(promise: Promise<T>, limit: number): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const late = new Promise<never>((_, reject) => {
    const fail = () => reject(new Error('操作超时'))
    // After a pause of the whole application, what arrived meanwhile comes first.
    timer = setTimeout(() => {
      timer = setTimeout(fail)
    }, limit)
  })
  try {
    return await Promise.race([promise, late])
  } finally {
    clearTimeout(timer)
  }
}
