import type { ServiceFactory } from '#device/Phone.ts'

export const links: ServiceFactory<'links'> = ({ owner }, session) => ({
  getInitialLink: () => owner.initialLink,
  getInitialPushPayload: () => owner.initialPushPayload,

  watch(watcher) {
    const stopLinks = owner.listen('link', (text) => {
      session.tell(watcher, 'link', text)
    })
    const stopPushes = owner.listen('pushPayload', (text) => {
      session.tell(watcher, 'pushPayload', text)
    })
    session.onClose(watcher, () => {
      stopLinks()
      stopPushes()
    })
  },
})
