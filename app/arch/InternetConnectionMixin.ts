/*
 * Watches the phone's network and lifecycle, probes web addresses, and triggers
 * `AppEvent.networkRecovery` when one answers after the internet was out of reach. A network that
 * is there after a change, or when the application resumes, leads to `#check`, which starts the
 * probe loop or cuts short its pause. `#checking` keeps that loop single, `#attempt` picks the
 * address, and `#pause` grows between tries. `initState` starts it all; `dispose` ends the
 * subscriptions and lets the loop run out.
 */
import { AppEvent, triggerAppEvent } from '#app/arch/AppEvent.ts'
import { logger } from '#app/arch/logger.ts'
import type { ConnectivityKind, HttpEvents } from '#app/platform/contract/network.ts'
import { closeHandle, openHandle, platform, subscribe } from '#app/platform/platform.ts'

const networks: readonly ConnectivityKind[] = ['mobile', 'ethernet', 'wifi']
const probeTimeout = 5000
const shortestPause = 1000
const longestPause = 30_000

/** Tells the application when the internet can be reached again. */
export class InternetConnectionMixin {
  readonly #probeUrls: readonly string[]
  #hasNetwork = true
  /**
   * Starts as true, so a first probe that succeeds on a working network isn't announced as a
   * recovery.
   */
  #reachable = true
  #checking = false
  #disposed = false
  #attempt = 1
  #pause = shortestPause
  /**
   * Replaced by `#wait` for each pause. Calling it after the pause is over does nothing, since the
   * promise is settled.
   */
  #endPause = () => {}
  #stop = () => {}

  /** The addresses are asked in turn; any answer but a failure shows that there is an internet. */
  constructor(probeUrls: readonly string[]) {
    this.#probeUrls = probeUrls
  }

  initState(): void {
    this.#disposed = false
    const stopNetwork = subscribe(platform.connectivity.watch, {
      changed: (kinds) => this.#connectivityChanged(kinds),
    })
    const stopLifecycle = subscribe(platform.lifecycle.watch, {
      changed: (state) => {
        if (state === 'resumed' && this.#hasNetwork) this.#check()
      },
    })
    this.#stop = () => {
      stopNetwork()
      stopLifecycle()
    }
    void this.#noticeOfflineStart()
  }

  dispose(): void {
    this.#disposed = true
    this.#stop()
    // Wakes a waiting loop, which then sees `#disposed`, sends nothing and ends.
    this.#endPause()
  }

  /** Changes alone wouldn't tell: the first one may be the network's return. */
  async #noticeOfflineStart(): Promise<void> {
    const kinds = await platform.connectivity.current()
    if (!hasNetwork(kinds)) this.#connectivityChanged(kinds)
  }

  #connectivityChanged(kinds: readonly ConnectivityKind[]): void {
    this.#hasNetwork = hasNetwork(kinds)
    if (this.#hasNetwork) this.#check()
    else this.#reachable = false
  }

  /** Starts probing, or lets a waiting probe go at once. */
  #check(): void {
    // Only the pause starts anew: `#attempt` goes on counting, so the next probe asks the next
    // address.
    this.#pause = shortestPause
    this.#endPause()
    if (!this.#checking) void this.#probeUntilReachable()
  }

  async #probeUntilReachable(): Promise<void> {
    this.#checking = true
    await this.#probe()
    // Without a network the loop ends too; `#connectivityChanged` starts another once there is
    // one.
    while (this.#hasNetwork && !this.#reachable && !this.#disposed) {
      logger.t(`_checkingInternet retrying(${this.#attempt})...`)
      this.#attempt++
      await this.#wait()
      await this.#probe()
    }
    this.#checking = false
  }

  async #probe(): Promise<void> {
    const answered = this.#hasNetwork && !this.#disposed && (await this.#request())
    // The network may have gone while the request was under way, and then its answer no longer
    // counts.
    if (!answered || !this.#hasNetwork) {
      this.#reachable = false
      return
    }
    const recovered = !this.#reachable
    this.#reachable = true
    this.#attempt = 1
    if (recovered) await triggerAppEvent(AppEvent.networkRecovery)
  }

  async #request(): Promise<boolean> {
    const request = openHandle<HttpEvents>({ done: () => {} })
    try {
      const { status } = await platform.http.send(request, {
        method: 'GET',
        url: this.#probeUrls[this.#attempt % this.#probeUrls.length] ?? '',
        connectTimeout: probeTimeout,
        receiveTimeout: probeTimeout,
        followRedirects: false,
      })
      // A 302 passes as it is, since redirects aren't followed; 404 or 500 means not reachable.
      return status < 400
    } catch {
      return false
    } finally {
      closeHandle(request)
    }
  }

  #wait(): Promise<void> {
    return new Promise((resolve) => {
      const timer = setTimeout(resolve, this.#pause)
      // This sets the pause after the present one, whose timer already runs.
      this.#pause = Math.min(this.#pause * 2, longestPause)
      this.#endPause = () => {
        clearTimeout(timer)
        resolve()
      }
    })
  }
}

/** A VPN beside them doesn't matter; alone it is none. */
function hasNetwork(kinds: readonly ConnectivityKind[]): boolean {
  return kinds.some((kind) => networks.includes(kind))
}
