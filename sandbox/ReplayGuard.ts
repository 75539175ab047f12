import { Refusal } from '#sandbox/Refusal.ts'

/** How far a client's clock may be off, in seconds. */
const tolerance = 5 * 60

/** Lets each token pass once, and only near the time that was sealed with it. */
export class ReplayGuard {
  /** Tokens in order of arrival, with the second from which their time alone refuses them. */
  readonly #seen = new Map<string, number>()

  /** `time` is in seconds since the epoch. */
  check(token: string, time: string): void {
    const now = Date.now() / 1000
    if (!(Math.abs(now - Number(time)) <= tolerance)) throw new Refusal('请求已过期')
    for (const [old, end] of this.#seen) {
      if (end > now) break
      this.#seen.delete(old)
    }
    if (this.#seen.has(token)) throw new Refusal('重复的请求')
    this.#seen.set(token, now + 2 * tolerance)
  }
}
