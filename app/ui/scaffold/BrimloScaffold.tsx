import type { ReactNode } from 'react'
import { useOwned } from '#app/arch/useOwned.ts'
import { ScopeProvider, useViewContext } from '#app/arch/viewScopes.tsx'
import styles from '#app/ui/scaffold/BrimloScaffold.module.css'
import { BrimloScaffoldState, scaffoldScope } from '#app/ui/scaffold/BrimloScaffoldState.tsx'
import { useSystemBars } from '#app/ui/scaffold/useSystemBars.ts'

/**
 * The frame of a page: bars at the top and the bottom, and the page between or under them. What
 * scrolls in it ends with `padding-bottom: var(--scaffoldPaddingBottom)`, clear of the bottom bar.
 */
export function BrimloScaffold(props: {
  children?: ReactNode
  appBar?: ReactNode
  bottomBar?: ReactNode
  /** Whether the page begins at the top edge, under the app bar. */
  extendBodyBehindAppBar?: boolean
  /** Whether the page reaches to the bottom edge, under the bottom bar. */
  extendBodyBehindBottomBar?: boolean
  /** A colour or any other CSS background; the theme's page colour by default. */
  backgroundColor?: string
  /** Lies behind the phone's own keys. The phone knows no tokens: "#512422". */
  systemNavigationBarColor?: string
}) {
  const { children, appBar, bottomBar, backgroundColor, systemNavigationBarColor } = props
  const context = useViewContext()
  const state = useOwned(() => new BrimloScaffoldState(context))
  useSystemBars({ navigationBar: systemNavigationBarColor })
  return (
    <ScopeProvider scope={scaffoldScope} value={state}>
      <div className={styles.scaffold} style={{ background: backgroundColor }}>
        <div className={styles.top}>{appBar}</div>
        <div
          className={styles.body}
          data-under-app-bar={props.extendBodyBehindAppBar || undefined}
          data-under-bottom-bar={props.extendBodyBehindBottomBar || undefined}
        >
          {children}
        </div>
        {bottomBar && (
          <div ref={state.measureBottomBar} className={styles.bottom}>
            {bottomBar}
          </div>
        )}
      </div>
    </ScopeProvider>
  )
}
