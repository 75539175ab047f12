import {
  type CSSProperties,
  type KeyboardEvent,
  type ReactNode,
  useCallback,
  useId,
  useLayoutEffect,
  useRef,
} from 'react'
import { useLatest } from '#app/arch/useLatest.ts'
import { useValue } from '#app/arch/useValue.ts'
import { overlays } from '#app/ui/overlay/overlays.ts'
import { PageController } from '#app/ui/pages/PageController.ts'
import styles from '#app/ui/tabs/BrimloTabLayout.module.css'
import type { TabController } from '#app/ui/tabs/TabController.ts'
import { useTabStrip } from '#app/ui/tabs/useTabStrip.ts'

export interface TabLayoutProps<Tab> {
  readonly controller: TabController
  readonly tabs: readonly Tab[]
  readonly build: (tab: Tab, index: number) => ReactNode
  /** Shown after each tab: a part of it that the indicator leaves out. */
  readonly buildExtra?: (tab: Tab, index: number) => ReactNode
  /** Stands in a box that covers the current tab and moves with the controller. */
  readonly indicator?: ReactNode
  readonly indicatorInFront?: boolean
  /** Tabs keep their own width and the row scrolls; else all are equally wide. */
  readonly isScrollable?: boolean
  /** The indicator has arrived at another tab. Over a page view the pages tell instead. */
  readonly onChanged?: (tab: Tab) => void
}

/**
 * The row under every tab bar. Inside a tab `--distance` says how far it is from being selected, 0 to
 * 1; the colour and weight of its text follow that by themselves.
 */
export function BrimloTabLayout<Tab>(props: TabLayoutProps<Tab>) {
  const { controller, tabs, build, buildExtra, isScrollable = false } = props
  const id = useId()
  const strip = useRef<HTMLDivElement>(null)
  const selected = useValue(controller.index)
  const select = useSelect(controller, (index) => {
    const tab = tabs[index]
    if (tab !== undefined) props.onChanged?.(tab)
  })
  const hasExtras = !!buildExtra
  useTabStrip(strip, { controller, count: tabs.length, hasExtras, isScrollable })
  useLayoutEffect(() => {
    if (!(controller instanceof PageController) || controller.tabs.value) return
    controller.tabs.value = id
    return () => {
      controller.tabs.value = undefined
    }
  }, [controller, id])

  const tap = async (index: number) => {
    if (overlays.isShowing) await overlays.dismiss()
    else select(index)
  }
  const pressKey = (event: KeyboardEvent<HTMLElement>) => {
    const all = [...event.currentTarget.children] as HTMLElement[]
    const focused = all.indexOf(event.target as HTMLElement)
    const steps: Record<string, number> = {
      ArrowLeft: focused - 1,
      ArrowRight: focused + 1,
      Home: 0,
      End: -1,
    }
    const next = steps[event.key]
    if (next === undefined) return
    event.preventDefault()
    const index = (next + all.length) % all.length
    all[index]?.focus({ preventScroll: true })
    select(index)
  }
  return (
    <div ref={strip} className={styles.strip} data-scrollable={isScrollable || undefined}>
      <div className={styles.row}>
        <div className={styles.indicator} data-front={props.indicatorInFront} aria-hidden="true">
          {props.indicator}
        </div>
        <div role="tablist" className={styles.tabs} onKeyDown={pressKey}>
          {tabs.map((tab, index) => {
            const tabId = `${id}${index}`
            return (
              <button
                key={tabId}
                type="button"
                role="tab"
                id={tabId}
                aria-selected={index === selected}
                tabIndex={index === selected ? 0 : -1}
                className={styles.tab}
                style={{ '--index': index } as CSSProperties}
                onClick={() => tap(index)}
              >
                <div className={styles.cell} data-cell="">
                  {build(tab, index)}
                </div>
                {buildExtra && (
                  <div className={styles.cell} data-cell="">
                    {buildExtra(tab, index)}
                  </div>
                )}
              </button>
            )
          })}
        </div>
      </div>
    </div>
  )
}

/** Selects a tab, and lets the controller of a plain tab bar do so too. */
function useSelect(controller: TabController, onChanged: (index: number) => void) {
  const latest = useLatest(onChanged)
  const select = useCallback(
    (index: number) => {
      if (controller instanceof PageController) controller.animateTo(index)
      else controller.run(index, () => latest.current(index))
    },
    [controller, latest],
  )
  useLayoutEffect(() => {
    if (controller instanceof PageController) return
    controller.jumpTo = select
    return () => {
      // Another layout may show the same controller by now.
      if (controller.jumpTo === select) controller.jumpTo = controller.settle
    }
  }, [controller, select])
  return select
}
