import type { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import type { GatewayConfig } from '#app/accelerator/engine/records/GatewayConfig.ts'
import type { GatewayStatistics } from '#app/accelerator/engine/records/workerMessages.ts'
import { BackCommands } from '#app/accelerator/engine/vpn/BackCommands.ts'
import type { MethodCallHandler } from '#app/accelerator/engine/vpn/ControlChannel.ts'
import { makeSignal } from '#app/arch/makeSignal.ts'

/** One acceleration, from its first step until nothing of it is left. */
export class Session {
  readonly commands: BackCommands
  game: AccGameItem | undefined
  config: GatewayConfig | undefined
  /** Opens once the tunnel is up, in place of the game. */
  schemeToOpen: string | undefined
  /** When the tunnel came up, in milliseconds since 1970. */
  establishedAt: number | undefined
  /** Settles when it does. */
  readonly up = makeSignal()
  /** The last sample had an echo. */
  isConnected = false
  /** The last 8 samples, counted from the first with an echo. */
  history: readonly GatewayStatistics[] = []
  /** Another session follows at once: nobody needs to hear of this one's end. */
  isSilent = false
  /** The worker was asked to stop. */
  stopped: Promise<void> | undefined
  /** The session is being torn down. */
  ended: Promise<void> | undefined

  readonly #timers = new Set<ReturnType<typeof setInterval>>()
  readonly #name: string
  #reason: Error | undefined
  #cut: (reason: Error) => void = () => {}
  readonly #interruption = new Promise<never>((_, reject) => {
    this.#cut = reject
  })

  constructor(name: '启动' | '恢复', onWorkerCall: (session: Session) => MethodCallHandler) {
    this.#name = name
    this.#interruption.catch(() => {})
    this.commands = new BackCommands(onWorkerCall(this))
  }

  /** The worker was asked to stop, or all of it is being torn down. */
  get isLeaving(): boolean {
    return (this.stopped ?? this.ended) !== undefined
  }

  /** Takes the next step on the way up, unless the session was ended; doesn't outlast it either. */
  async step<T>(act: () => T | Promise<T>): Promise<T> {
    if (this.#reason) throw this.#reason
    return Promise.race([act(), this.#interruption])
  }

  every(time: number, act: () => void): void {
    this.#timers.add(setInterval(act, time))
  }

  after(time: number, act: () => void): void {
    this.#timers.add(setTimeout(act, time))
  }

  stopTimers(): void {
    for (const timer of this.#timers) clearInterval(timer)
    this.#timers.clear()
  }

  interrupt(reason = `${this.#name}中断`): void {
    this.#reason ??= new Error(reason)
    this.#cut(this.#reason)
    this.stopTimers()
  }
}
