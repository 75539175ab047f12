import { useLayoutEffect, useState } from 'react'
import { Lease } from '#app/arch/Lease.ts'

/** Something that a view makes for itself and that must end with it. */
export interface Disposable {
  dispose(): void
}

/** A controller that lives as long as this view: made in its first render, disposed with it. */
export function useOwned<T extends Disposable>(create: () => T): T {
  const [{ owned, lease }] = useState(() => {
    const owned = create()
    return {
      owned,
      lease: new Lease(() => {
        owned.dispose()
      }),
    }
  })
  useLayoutEffect(() => lease.hold(), [lease])
  return owned
}
