import { memo, type ReactNode, useLayoutEffect, useRef } from 'react'
import { ErrorBoundary } from '#app/arch/ErrorBoundary.tsx'
import type { Entry } from '#app/arch/stack/Entry.ts'
import { EntryContext } from '#app/arch/stack/EntryContext.ts'
import type { EntryStack } from '#app/arch/stack/EntryStack.ts'
import styles from '#app/arch/stack/StackView.module.css'
import { useValue } from '#app/arch/useValue.ts'
import { ViewContextProvider } from '#app/arch/viewScopes.tsx'

/**
 * Draws a stack. Entries stand in the document in the order of their opening and never move, since
 * a web page in one would load anew.
 */
export function StackView(props: {
  stack: EntryStack
  /** Drawn in place of an entry that failed. */
  failed: (retry: () => void) => ReactNode
}) {
  const entries = useValue(props.stack.entries)
  return (
    <div className={styles.stack}>
      {entries.map((entry) => (
        <EntryView key={entry.id} entry={entry} failed={props.failed} />
      ))}
    </div>
  )
}

const EntryView = memo(function EntryView(props: {
  entry: Entry
  failed: (retry: () => void) => ReactNode
}) {
  const { entry, failed } = props
  const { transition, duration, view } = entry.options
  const active = useValue(entry.active)
  const shown = useValue(entry.shown)
  const phase = useValue(entry.phase)
  const element = useRef<HTMLElement>(null)
  useFocusReturn(element, active)

  return (
    <div className={styles.place} data-covered={!shown || undefined}>
      <section
        ref={element}
        className={styles.entry}
        data-phase={phase}
        data-transition={transition}
        inert={!active}
        tabIndex={-1}
        style={{ transitionDuration: `${duration}ms` }}
      >
        <EntryContext value={entry}>
          <ViewContextProvider context={entry.context}>
            <ErrorBoundary fallback={failed}>{view}</ErrorBoundary>
          </ViewContextProvider>
        </EntryContext>
      </section>
    </div>
  )
})

/** Takes the focus into an entry that becomes the top one, to where it was when it was covered. */
function useFocusReturn(element: { current: HTMLElement | null }, active: boolean): void {
  const last = useRef<Element | null>(null)
  useLayoutEffect(() => {
    const section = element.current
    if (!active || !section) return
    const remember = () => {
      last.current = document.activeElement
    }
    const former = last.current
    const target = former instanceof HTMLElement && former.isConnected ? former : section
    if (!section.contains(document.activeElement)) target.focus({ preventScroll: true })
    section.addEventListener('focusin', remember)
    return () => {
      section.removeEventListener('focusin', remember)
    }
  }, [element, active])
}
