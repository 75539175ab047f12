/*
 * Joins a `Scroller` to two state machines: `Refresh` for pulls at the start and `LoadMore` for
 * pages at the end. Pull distances go to `refresh.pull`, whose status and `shown` come back as the
 * header's look and the room kept open before the content. Scroll and size changes reach
 * `more.check` through the controller, but not while a refresh runs.
 */
import { type ReactNode, useLayoutEffect, useMemo, useState } from 'react'
import { useLatest } from '#app/arch/useLatest.ts'
import { useValue } from '#app/arch/useValue.ts'
import { screenMetrics } from '#app/ui/phone/screenMetrics.ts'
import { LoadingAnimation } from '#app/ui/scroll/LoadingAnimation.tsx'
import { LoadMore } from '#app/ui/scroll/LoadMore.ts'
import { Refresh } from '#app/ui/scroll/Refresh.ts'
import { headerHeight, RefreshHeader } from '#app/ui/scroll/RefreshHeader.tsx'
import { ScrollController } from '#app/ui/scroll/ScrollController.ts'
import { Scroller } from '#app/ui/scroll/Scroller.tsx'

interface BrimloRefreshProps {
  readonly children: ReactNode
  /** Called when the content is pulled down; without it that isn't possible. */
  readonly onRefresh?: () => Promise<unknown>
  /** Called near the end of the content, and until its rows fill the view. */
  readonly onLoad?: () => Promise<unknown>
  readonly controller?: ScrollController
  /** Room after the content, in pixels or a CSS length. */
  readonly paddingEnd?: number | string
}

/** A scroller whose content can be pulled down to refresh it, and loads more at its end. */
export function BrimloRefresh(props: BrimloRefreshProps) {
  const { children, paddingEnd = 0 } = props
  const [own] = useState(() => new ScrollController())
  const controller = props.controller ?? own
  // `Refresh` is made once and `LoadMore` once per controller, so both read the callbacks from
  // here when they run, not those of the first render.
  const latest = useLatest(props)
  const [refresh] = useState(() => new Refresh(async () => latest.current.onRefresh?.()))
  const more = useMemo(
    () => new LoadMore(controller, async () => latest.current.onLoad?.()),
    [controller, latest],
  )
  // Gives the start a reach of 100 pixels, which a pull nears but never gets to: the 80 that arm a
  // refresh take a way of about 161.
  const canRefresh = props.onRefresh !== undefined
  const canLoad = props.onLoad !== undefined
  const status = useValue(refresh.status)
  const loading = useValue(more.loading)
  const { bottom } = useValue(screenMetrics).padding
  const shown = useValue(refresh.shown)
  const refreshing = status === 'refreshing'

  useLayoutEffect(() => {
    if (!canRefresh) return
    // Lets `controller.refresh()` do what a pull does. With the lead open, offset -50 is the very
    // start of the scroller, where the header stands in view.
    controller.refresher = () => {
      void controller.animateTo(-headerHeight)
      return refresh.start()
    }
    return () => {
      controller.refresher = undefined
    }
  }, [controller, refresh, canRefresh])

  useLayoutEffect(() => {
    // Once a refresh ends this effect runs again, and `retry` forgets the old row count: a list
    // that comes back equally long can still load.
    if (!canLoad || refreshing) return
    more.retry()
    return controller.listen(more.check)
  }, [controller, more, canLoad, refreshing])

  return (
    <Scroller
      controller={controller}
      reach={{ start: canRefresh ? 100 : 0, end: bottom + 22 }}
      lead={shown ? headerHeight : 0}
      onPull={(distance) => refresh.pull(distance)}
      onRelease={() => {
        refresh.release()
        // Pushing beyond the end asks again even if the last load brought no rows, which `check`
        // alone would refuse.
        if (canLoad && !refreshing && controller.offset > controller.extent) more.retry()
      }}
    >
      {canRefresh && <RefreshHeader status={status} shown={shown} />}
      {children}
      {loading && (
        <div data-extra="">
          <LoadingAnimation />
        </div>
      )}
      {paddingEnd !== 0 && <div data-extra="" style={{ height: paddingEnd }} />}
    </Scroller>
  )
}
