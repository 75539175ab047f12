/**
 * Asks at the first call and keeps the answer. After a failure, or an answer of nothing, the next
 * call asks again.
 */
export function remember<Args extends readonly unknown[], T>(
  ask: (...args: Args) => Promise<T>,
): (...args: Args) => Promise<T> {
  let answer: Promise<T> | undefined
  const forget = () => {
    answer = undefined
  }
  return (...args) => {
    if (!answer) {
      answer = ask(...args)
      answer.then((value) => value == null && forget(), forget)
    }
    return answer
  }
}
