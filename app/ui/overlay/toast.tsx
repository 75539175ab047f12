import type { ReactNode } from 'react'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { icons } from '#app/ui/icons/icons.ts'
import { loading } from '#app/ui/overlay/loading.ts'
import type { Overlay, OverlayMotion } from '#app/ui/overlay/Overlay.ts'
import { overlays } from '#app/ui/overlay/overlays.ts'
import { ToastBox } from '#app/ui/overlay/ToastBox.tsx'

/** Where nothing else stands at the bottom of a screen. */
const screenBottom = 'var(--superPaddingBottom)'

let last: Overlay | undefined

/** Short notices, and the indicator that blocks the screen while something is going on. */
export const toast = {
  /** A text in the middle of the screen, below an icon where one is given. */
  show(message: string, icon?: ReactNode): Promise<void> {
    return notify(<ToastBox icon={icon}>{message}</ToastBox>)
  },

  /** A text at the bottom of the screen, `bottom` above its edge: a CSS length. */
  text(message: string, bottom = screenBottom): Promise<void> {
    return notify(<ToastBox bottom={bottom}>{message}</ToastBox>)
  },

  info(): Promise<void> {
    return toast.show('正在保存', <GlyphIcon icon={icons.toastSaving} />)
  },

  success(message: string): Promise<void> {
    return toast.show(message, <GlyphIcon icon={icons.toastSuccess} />)
  },

  warning(message = 'Warning'): Promise<void> {
    return toast.show(message, <GlyphIcon icon={icons.toastWarning} />)
  },

  error(message: string): Promise<void> {
    return toast.show(message, <GlyphIcon icon={icons.toastError} />)
  },

  /** Says that something was copied. */
  showAnimatedText(): Promise<void> {
    return notify(<ToastBox bottom={screenBottom}>已复制</ToastBox>, 1000, 'rise', 300)
  },

  /** Shows the loading indicator until the returned function is called. */
  loading(message?: string): () => void {
    return loading.share(message)
  },

  checkLoadingExist(): boolean {
    return loading.isShowing.value
  },

  /** Shows the loading indicator while `action` runs, and passes on how that ends. */
  async withLoading<T>(action: () => Promise<T>): Promise<T> {
    const end = loading.share()
    try {
      return await action()
    } finally {
      end()
    }
  },

  /**
   * Hides the loading indicator while `action` asks the user something. When that fails it stays
   * hidden: what was loading will fail too.
   */
  async ensureNoLoading<T>(action: () => Promise<T>): Promise<T> {
    const resume = loading.pause()
    const result = await action()
    resume()
    return result
  },
}

/** Shows a notice in place of the last one, and waits until it closes. */
async function notify(
  view: ReactNode,
  time = 2000,
  motion: OverlayMotion = 'fade',
  duration = 200,
): Promise<void> {
  last?.drop()
  const notice = overlays.open({ layer: 'toast', mask: 'none', view, motion, duration })
  last = notice
  setTimeout(() => notice.close(), time)
  await notice.result
}
