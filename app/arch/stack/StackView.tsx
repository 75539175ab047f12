import { type ComponentType, memo, type ReactNode, useRef } from 'react'
import type { Entry } from '#app/arch/stack/Entry.ts'
import { EntryContext } from '#app/arch/stack/EntryContext.ts'
import type { EntryStack } from '#app/arch/stack/EntryStack.ts'
import styles from '#app/arch/stack/StackView.module.css'
import { useFocusReturn } from '#app/arch/stack/useFocusReturn.ts'
import { useValue } from '#app/arch/useValue.ts'
import { ViewContextProvider } from '#app/arch/viewScopes.tsx'

/** Drawn around each entry's view: its theme, and what stands in for a view that failed. */
export type EntryFrame = ComponentType<{ children: ReactNode }>

/**
 * Draws a stack. Entries stand in the document in the order of their opening and never move, since
 * a web page in one would load anew.
 */
export function StackView(props: { stack: EntryStack; Frame: EntryFrame }) {
  const entries = useValue(props.stack.entries)
  return (
    <div className={styles.stack}>
      {entries.map((entry) => (
        <EntryView key={entry.id} entry={entry} Frame={props.Frame} />
      ))}
    </div>
  )
}

const EntryView = memo(function EntryView(props: { entry: Entry; Frame: EntryFrame }) {
  const { entry, Frame } = props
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
            <Frame>{view}</Frame>
          </ViewContextProvider>
        </EntryContext>
      </section>
    </div>
  )
})
