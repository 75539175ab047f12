import { platform } from '#app/platform/platform.ts'

/** Tells the phone when its screen, which is a window here, was minimised and when it is back. */
export function reportVisibility(): void {
  document.addEventListener('visibilitychange', () => {
    void platform.lifecycle.setVisible(document.visibilityState === 'visible')
  })
}
