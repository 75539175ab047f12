/*
 * Answers with the owner's connectivity and tells watchers of later changes.
 */
import type { ServiceFactory } from '#device/Phone.ts'

export const connectivity: ServiceFactory<'connectivity'> = ({ owner }, session) => ({
  current: () => owner.connectivity,

  watch(watcher) {
    const stop = owner.listen('connectivity', (kinds) => {
      session.tell(watcher, 'changed', kinds)
    })
    // Without this, the owner would keep calling for a closed watcher.
    session.onClose(watcher, stop)
  },
})
