/** Fails when a promise takes longer than so many milliseconds. */
export async function withTimeLimit<T>(promise: Promise<T>, limit: number): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined
  const late = new Promise<never>((_, reject) => {
    const fail = () => reject(new Error('Future not completed in time'))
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
