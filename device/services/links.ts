import type { ServiceFactory } from '#device/Phone.ts'

export const links: ServiceFactory<'links'> = ({ owner }, session) => {
  // Kept for this run of the application: the next one wasn't started by them.
  let link: string | null = null
  let pushPayload: string | null = null

  return {
    getInitialLink() {
      link ??= owner.take('link')
      return link
    },

    getInitialPushPayload() {
      pushPayload ??= owner.take('pushPayload')
      return pushPayload
    },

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
  }
}
