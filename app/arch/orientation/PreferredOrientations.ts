import type { Orientation } from '#app/platform/contract/phone.ts'
import { platform } from '#app/platform/platform.ts'

type Orientations = readonly Orientation[]

/** The right to say how the phone is turned, as long as nobody took a newer one. */
export interface OrientationLease {
  readonly isCurrent: boolean
  /** Fails when the lease isn't the current one. */
  set(orientations: Orientations): Promise<void>
  /** Leaves the phone to the lease below, or as it was without any. */
  release(): Promise<void>
}

/** Decides which way the phone is turned, when several parts of the application want to. */
export class PreferredOrientations {
  static readonly shared = new PreferredOrientations()

  /** An empty list allows all of them. */
  #base: Orientations = []
  #leases: readonly { orientations: Orientations }[] = []
  #changes = 0
  #applied: Promise<void> = Promise.resolve()

  /** What holds while nobody has a lease. */
  set(orientations: Orientations): Promise<void> {
    this.#base = orientations
    return this.#apply()
  }

  /** A new lease changes nothing yet. */
  acquire(): OrientationLease {
    const lease = { orientations: this.#wanted }
    this.#leases = [...this.#leases, lease]
    const isCurrent = () => this.#leases.at(-1) === lease
    return {
      get isCurrent() {
        return isCurrent()
      },
      set: async (orientations) => {
        if (!isCurrent()) throw new Error('方向容器已失去所有权')
        lease.orientations = orientations
        await this.#apply()
      },
      release: async () => {
        const wasCurrent = isCurrent()
        this.#leases = this.#leases.filter((other) => other !== lease)
        if (wasCurrent) await this.#apply()
      },
    }
  }

  get #wanted(): Orientations {
    return this.#leases.at(-1)?.orientations ?? this.#base
  }

  /** One change after the other, and of those that wait only the last. */
  #apply(): Promise<void> {
    const change = ++this.#changes
    this.#applied = this.#applied
      .catch(() => {})
      .then(async () => {
        if (change === this.#changes) await platform.screen.preferOrientations(this.#wanted)
      })
    return this.#applied
  }
}
