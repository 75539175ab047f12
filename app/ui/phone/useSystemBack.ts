import { useEffect } from 'react'
import type { EntryStack } from '#app/arch/stack/EntryStack.ts'
import { platform, subscribe } from '#app/platform/platform.ts'
import { overlays } from '#app/ui/overlay/overlays.ts'

/**
 * Leads every way back to what lies on top, an overlay or a page: the phone's own, the browser's and
 * the Escape key.
 */
export function useSystemBack(stack: EntryStack): void {
  useEffect(() => {
    const back = () => {
      if (!overlays.back()) void stack.back()
    }
    const stop = subscribe(platform.lifecycle.watchBack, { back })

    // One step to spare, so that the browser's way back never leaves the application.
    history.pushState(null, '')
    const popped = () => {
      history.pushState(null, '')
      back()
    }
    const pressed = (event: KeyboardEvent) => {
      if (event.key === 'Escape' && !event.defaultPrevented) back()
    }
    addEventListener('popstate', popped)
    addEventListener('keydown', pressed)
    return () => {
      stop()
      removeEventListener('popstate', popped)
      removeEventListener('keydown', pressed)
    }
  }, [stack])
}
