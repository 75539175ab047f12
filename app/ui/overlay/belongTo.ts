import type { Entry } from '#app/arch/stack/Entry.ts'
import type { ValueListenable } from '#app/arch/ValueNotifier.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import type { Overlay } from '#app/ui/overlay/Overlay.ts'

/** The entry in which a place stands; the top one of its stack when it has gone. */
export function entryOf(place: ViewContext): Entry | undefined {
  const { stack, shown } = place
  return stack?.entries.value.find((entry) => entry.mounted && entry.shown === shown) ?? stack?.top
}

/** Hides an overlay while its entry is covered by a page, and ends it when the entry closes. */
export function belongTo(entry: Entry, overlay: Overlay): void {
  const around = [...entriesAround(entry)]
  const settle = () => {
    if (entry.mounted) overlay.shown.value = !around.some(isCovered)
    else overlay.drop()
  }
  const signals = around.flatMap<ValueListenable<unknown>>((each) => [
    each.phase,
    each.active,
    each.shown,
  ])
  const stops = signals.map((signal) => signal.listen(settle))
  void overlay.result.then(() => {
    for (const stop of stops) stop()
  })
  settle()
}

/** An entry and those that hold its stack. */
function* entriesAround(entry: Entry | undefined): Generator<Entry> {
  if (!entry) return
  yield entry
  const { place } = entry.stack
  if (place) yield* entriesAround(entryOf(place))
}

/** Already while the page above is on its way. */
function isCovered({ id, stack }: Entry): boolean {
  return (stack.topPage?.id ?? 0) > id
}
