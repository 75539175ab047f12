/*
 * Gives out the screen's metrics, and tells watchers of new metrics or keyboard heights until
 * their handles close. Bar styles are only recorded, while preferred orientations go to the
 * owner's phone, which a session's end resets.
 */
import type { ServiceFactory } from '#device/Phone.ts'

export const screen: ServiceFactory<'screen'> = (phone, session) => {
  // The next application begins upright.
  session.onEnd(() => {
    phone.owner.turn([])
  })
  return {
    metrics: () => phone.owner.metrics,

    watchMetrics(watcher) {
      const stop = phone.owner.listen('metrics', (metrics) => {
        session.tell(watcher, 'changed', metrics)
      })
      session.onClose(watcher, stop)
    },

    watchKeyboard(watcher) {
      const stop = phone.owner.listen('keyboard', (height) => {
        session.tell(watcher, 'height', height)
      })
      session.onClose(watcher, stop)
    },

    styleBars(style) {
      phone.record('screen.styleBars', style)
    },

    preferOrientations(orientations) {
      phone.owner.turn(orientations)
    },
  }
}
