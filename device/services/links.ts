/*
 * Hands the watcher each link and push payload the owner gets, and one still waiting from before,
 * until the watcher's handle closes.
 */
import type { ServiceFactory } from '#device/Phone.ts'

export const links: ServiceFactory<'links'> = ({ owner }, session) => ({
  watch(watcher) {
    for (const name of ['link', 'pushPayload'] as const) {
      const stop = owner.listen(name, (text) => {
        session.tell(watcher, name, text)
      })
      session.onClose(watcher, stop)
      const unheard = owner.take(name)
      if (unheard !== null) session.tell(watcher, name, unheard)
    }
  },
})
