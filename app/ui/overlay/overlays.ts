import { navigatorKey } from '#app/arch/stack/navigatorKey.ts'
import { type ValueListenable, ValueNotifier } from '#app/arch/ValueNotifier.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { belongTo, entryOf } from '#app/ui/overlay/belongTo.ts'
import { loading } from '#app/ui/overlay/loading.ts'
import { Overlay, type OverlayOptions } from '#app/ui/overlay/Overlay.ts'

const all = new ValueNotifier<readonly Overlay[]>([])
const dialogs = new ValueNotifier<readonly Overlay[]>([])
let application: ViewContext | undefined

/** What lies above all pages: alerts, popups, toasts and the loading indicator. */
export const overlays = {
  /** All that is drawn besides the loading indicator, in the order of opening. */
  all: all as ValueListenable<readonly Overlay[]>,
  /** Alerts and popups that are open and can be seen; the last one has the keyboard. */
  dialogs: dialogs as ValueListenable<readonly Overlay[]>,

  /** Whether an alert, a popup or the loading indicator can be seen. */
  get isShowing(): boolean {
    return loading.isShowing.value || dialogs.value.length > 0
  },

  /** Set once, before the first page; what a former application opened ends. */
  attach(context: ViewContext): void {
    application = context
    loading.dismiss()
    for (const overlay of all.value) overlay.drop()
  },

  /** Opens an overlay from `context`, else from the top of the screen. */
  open<Result>(options: OverlayOptions, context?: ViewContext): Overlay<Result> {
    const opener = context ?? navigatorKey.currentContext ?? application
    if (!opener) throw new Error('No application is there to show this')
    const overlay = new Overlay<Result>(options, opener)
    overlay.phase.listen(settle)
    overlay.shown.listen(settle)
    all.value = [...all.value, overlay as Overlay]
    const entry = options.bindPage && entryOf(opener)
    if (entry) belongTo(entry, overlay as Overlay)
    settle()
    return overlay
  },

  /** The open alert or popup of a tag, also while a page covers it. */
  find(tag: string): Overlay | undefined {
    return all.value.findLast((overlay) => overlay.mounted && overlay.options.tag === tag)
  },

  /** Closes the loading indicator, else the newest alert or popup; waits until it has gone. */
  async dismiss(result?: unknown): Promise<void> {
    if (loading.isShowing.value) loading.dismiss()
    else await dialogs.value.at(-1)?.close(result)
  },

  /** Takes the way back while there is something to close, or something that refuses to. */
  back(): boolean {
    if (!overlays.isShowing) return false
    const stays = dialogs.value.at(-1)?.options.staysOnBack && !loading.isShowing.value
    if (!stays) void overlays.dismiss()
    return true
  },
}

function settle(): void {
  all.value = all.value.filter(({ phase }) => phase.value !== 'gone')
  dialogs.value = all.value.filter(
    ({ options, mounted, shown }) => options.layer === 'dialog' && mounted && shown.value,
  )
}
