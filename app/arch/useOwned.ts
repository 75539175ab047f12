import { useEffect, useState } from 'react'
import { Lease } from '#app/arch/Lease.ts'

/** Something that a view makes for itself and that must end with it. */
interface Disposable {
  dispose(): void
}

/** A controller that lives as long as this view: made in its first render, disposed with it. */
export function useOwned<T extends Disposable>(create: () => T): T {
  const make = () => {
    const owned = create()
    return { owned, lease: new Lease(() => owned.dispose()) }
  }
  const [{ owned, lease }, replace] = useState(make)
  // biome-ignore lint/correctness/useExhaustiveDependencies: only the first way to make it counts
  useEffect(() => {
    if (!lease.over) return lease.hold()
    // The view was drawn so late that nobody seemed to want it any more.
    replace(make())
  }, [lease])
  return owned
}
