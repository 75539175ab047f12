/*
 * Passes the owner's lifecycle and back events on to watchers until their handles close, and lets
 * the application change its visibility or exit.
 */
import type { ServiceFactory } from '#device/Phone.ts'

export const lifecycle: ServiceFactory<'lifecycle'> = ({ owner }, session) => ({
  watch(watcher) {
    const stop = owner.listen('lifecycle', (state) => {
      session.tell(watcher, 'changed', state)
    })
    session.onClose(watcher, stop)
  },

  watchBack(watcher) {
    const stop = owner.listen('back', () => {
      session.tell(watcher, 'back')
    })
    session.onClose(watcher, stop)
  },

  setVisible(visible) {
    owner.setLifecycle(visible ? 'resumed' : 'paused')
  },

  exit() {
    // The answer leaves first.
    setImmediate(() => {
      // The session is over before listeners hear of the exit.
      session.end()
      owner.emit('exit')
    })
  },
})
