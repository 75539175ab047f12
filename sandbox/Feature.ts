import type { ProviderHosts } from '#app/platform/hosts.ts'
import type { Gateway } from '#sandbox/Gateway.ts'
import type { SandboxRequest } from '#sandbox/SandboxRequest.ts'

/** Answers an `Envelope`, a `PlainAnswer`, or simply the result of an "ok" envelope. */
export type Handler = (request: SandboxRequest) => unknown

export interface Endpoint {
  readonly handle: Handler
  /** Answers unsigned requests too: pages, pictures. */
  readonly open?: boolean
  /** Only for a signed-in user; anybody else gets the status "login". */
  readonly login?: boolean
  /** Hides the result from those who don't hold the answer key. */
  readonly enciphered?: boolean
}

/**
 * Endpoints by method and path. A "*" as the last part of a path stands for any name. A closing "/"
 * makes no difference.
 */
export type Feature = Readonly<Record<`${'GET' | 'POST' | 'PUT'} /${string}`, Endpoint | Handler>>

/** What a feature may need of the sandbox that it is a part of. */
export interface Surroundings {
  readonly hosts: ProviderHosts
  readonly gateways: readonly Gateway[]
}

/** Made once for each sandbox: what the feature remembers lives as long as that. */
export type FeatureFactory = (surroundings: Surroundings) => Feature
