import { ValueNotifier } from '#app/arch/ValueNotifier.ts'
import type { LifecycleState } from '#app/platform/contract/phone.ts'
import { openHandle, platform } from '#app/platform/platform.ts'

/** Whether the application has the screen. Trackers of pages rest while it hasn't. */
export const lifecycle = new ValueNotifier<LifecycleState>('resumed')

/** Called once, at start-up. */
export async function followLifecycle(): Promise<void> {
  const changed = (state: LifecycleState) => {
    lifecycle.value = state
  }
  await platform.lifecycle.watch(openHandle({ changed }))
}
