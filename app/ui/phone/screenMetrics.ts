import { ValueNotifier } from '#app/arch/ValueNotifier.ts'
import type { ScreenMetrics } from '#app/platform/contract/phone.ts'
import { platform, subscribe } from '#app/platform/platform.ts'

const none = { top: 0, right: 0, bottom: 0, left: 0 }

/** What the phone's bars, its gestures and its keyboard take of the screen. */
export const screenMetrics = new ValueNotifier<ScreenMetrics>({
  padding: none,
  viewPadding: none,
  viewInsets: none,
  gestureInsets: none,
  orientation: 'portraitUp',
})

/** Keeps `screenMetrics` up to date until the returned function is called. */
export function watchScreenMetrics(): () => void {
  const changed = (metrics: ScreenMetrics) => {
    screenMetrics.value = soundMetrics(metrics)
  }
  const stop = subscribe(platform.screen.watchMetrics, { changed })
  void platform.screen.metrics().then(changed)
  return stop
}

/** Some phones report a status bar that can't be true. */
function soundMetrics(metrics: ScreenMetrics): ScreenMetrics {
  const { padding, viewPadding } = metrics
  if (padding.top >= 0 && padding.top <= 100) return metrics
  return { ...metrics, padding: { ...padding, top: 24 }, viewPadding: { ...viewPadding, top: 24 } }
}

/** The least room below what stands at the bottom of the screen. */
export function extraSpace({ gestureInsets, viewPadding }: ScreenMetrics): number {
  return gestureInsets.left > 0 ? Math.abs(gestureInsets.bottom - viewPadding.bottom) : 10
}

/** Room below what stands at the bottom of the screen. */
export function superViewPaddingBottom(metrics: ScreenMetrics): number {
  return metrics.viewPadding.bottom + extraSpace(metrics)
}

/** The same above the keyboard, which takes the bottom of the screen for itself. */
export function superPaddingBottom(metrics: ScreenMetrics): number {
  const keyboard = metrics.viewInsets.bottom
  const room = Math.max(extraSpace(metrics), superViewPaddingBottom(metrics) - keyboard)
  return keyboard > 0 ? room + 10 : room
}
