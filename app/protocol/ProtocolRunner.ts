import { logger } from '#app/arch/logger.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { maskProtocol } from '#app/protocol/maskProtocol.ts'
import type { Protocol } from '#app/protocol/Protocol.ts'
import {
  InvalidProtocolError,
  ProtocolExecutionError,
  reported,
} from '#app/protocol/protocolErrors.ts'
import type { ProtocolType } from '#app/protocol/protocolTypes.ts'

/** What a runner gets besides its message. */
export interface RunnerEnvironment {
  /** Where to show things. */
  readonly context?: ViewContext
  readonly extras?: Readonly<Record<string, unknown>>
}

/**
 * Carries out the messages of one kind. `raise` tells whoever runs the message of what happens
 * meanwhile, and gives their answer.
 */
export type ProtocolRunner<Message extends Protocol, Result = unknown> = (
  message: Message,
  environment: RunnerEnvironment,
  raise: (event: unknown) => unknown,
) => Result | Promise<Result>

const runners = new Map<ProtocolType, ProtocolRunner<never>>()

/** Registers the runner of a kind, in place of an earlier one. */
export function registerRunner<Message extends Protocol>(
  kind: Message['kind'],
  runner: ProtocolRunner<Message>,
): void {
  logger.i(`Register ProtocolType.${kind}`)
  runners.set(kind, runner)
}

/** A message bound to the runner of its kind, to be run once or several times. */
export class ProtocolRunnerHandle<Result = unknown> {
  readonly message: Protocol
  readonly #run: ProtocolRunner<Protocol, Result>
  readonly #beforeRun: (environment: RunnerEnvironment) => void
  #onEvent: ((message: Protocol, event: unknown) => unknown) | undefined

  constructor(message: Protocol, beforeRun: (environment: RunnerEnvironment) => void = () => {}) {
    const run = runners.get(message.kind)
    if (!run) {
      throw new InvalidProtocolError(
        `The runner of ProtocolType.${message.kind} is not registered.`,
        protocolText(message),
      )
    }
    this.message = message
    this.#run = run as ProtocolRunner<Protocol, Result>
    this.#beforeRun = beforeRun
  }

  /** Hears the events that the runner raises, in place of an earlier callback. */
  setEventCallback(callback: (message: Protocol, event: unknown) => unknown): void {
    this.#onEvent = callback
  }

  async run(environment: RunnerEnvironment = {}): Promise<Result> {
    const text = protocolText(this.message)
    logger.t(`BrimloProtocol: ${text}`)
    try {
      this.#beforeRun(environment)
      return await this.#run(this.message, environment, (event) =>
        this.#onEvent?.(this.message, event),
      )
    } catch (error) {
      throw reported(new ProtocolExecutionError(text, error))
    }
  }
}

function protocolText(message: Protocol): string {
  return `brimlo://${maskProtocol(message.toJsonWithProtocolType())}`
}
