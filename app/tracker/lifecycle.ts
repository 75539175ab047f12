import { ValueNotifier } from '#app/arch/ValueNotifier.ts'
import type { LifecycleState } from '#app/platform/contract/phone.ts'
import { openHandle, platform } from '#app/platform/platform.ts'

/** Whether the application has the screen. Trackers of pages rest while it hasn't. */
export const lifecycle = new ValueNotifier<LifecycleState>('resumed')

/** Called once, at start-up. */
export function followLifecycle(): void {
  const changed = (state: LifecycleState) => {
    lifecycle.value = state
  }
  void platform.lifecycle.watch(openHandle({ changed }))
}
