import { type ComponentProps, useLayoutEffect, useMemo, useState } from 'react'
import { type ValueListenable, ValueNotifier } from '#app/arch/ValueNotifier.ts'
import { type Scope, ViewContext } from '#app/arch/ViewContext.ts'
import { useViewContext, ViewContextProvider } from '#app/arch/viewScopes.tsx'
import styles from '#app/ui/pages/RestingPart.module.css'

/**
 * A part of a page that can be hidden by itself. Meanwhile it rests as a covered page does: it keeps
 * its state, takes no input, and its views know that nobody sees them.
 */
export function RestingPart(props: ComponentProps<'div'> & { resting: boolean }) {
  const { resting, className = '', children, ...attributes } = props
  const place = useViewContext()
  const [shown] = useState(() => new ValueNotifier(place.shown.value && !resting))
  const part = useMemo(() => new PartContext(place, shown), [place, shown])
  useLayoutEffect(() => {
    const update = () => {
      shown.value = place.shown.value && !resting
    }
    update()
    return place.shown.listen(update)
  }, [place, shown, resting])
  return (
    <div {...attributes} className={`${styles.part} ${className}`} inert={resting}>
      <ViewContextProvider context={part}>{children}</ViewContextProvider>
    </div>
  )
}

/** The place around, but seen only at times. */
class PartContext extends ViewContext {
  readonly #place: ViewContext

  constructor(place: ViewContext, shown: ValueListenable<boolean>) {
    super({
      get mounted() {
        return place.mounted
      },
      get container() {
        return place.container
      },
      get stack() {
        return place.stack
      },
      shown,
      opener: place,
      close: (result) => place.close(result),
    })
    this.#place = place
  }

  override within<T>(scope: Scope<T>, value: ValueListenable<T>): ViewContext {
    return new PartContext(this.#place.within(scope, value), this.shown)
  }

  override find<T>(scope: Scope<T>): ValueListenable<T> | undefined {
    return this.#place.find(scope)
  }
}
