/*
 * Draws all open overlays above the pages: dialogs first, then the loading indicator, then toasts.
 * Each place listens to its overlay's phase and visibility, and compares itself with the shared
 * list of dialogs to learn whether it is the top one and whether its mask dims. Taps on a mask and
 * failing views go back to the overlay, whose change of phase updates the lists and so this
 * drawing.
 */
import { type CSSProperties, memo, useEffect, useLayoutEffect, useRef, useState } from 'react'
import { ErrorBoundary } from '#app/arch/ErrorBoundary.tsx'
import { useFocusReturn } from '#app/arch/stack/useFocusReturn.ts'
import { useValue } from '#app/arch/useValue.ts'
import { ViewContextProvider } from '#app/arch/viewScopes.tsx'
import { hang } from '#app/ui/overlay/hang.ts'
import { LoadingView } from '#app/ui/overlay/LoadingView.tsx'
import type { Overlay } from '#app/ui/overlay/Overlay.ts'
import styles from '#app/ui/overlay/OverlayView.module.css'
import { overlays } from '#app/ui/overlay/overlays.ts'
import { ThemeElement } from '#app/ui/theme/BrimloTheme.tsx'

/** Draws what lies above all pages. */
export function OverlayView() {
  const all = useValue(overlays.all)
  // Filtering keeps the order of opening. The id as key lets a view keep its state when an earlier
  // overlay goes.
  const drawn = (layer: 'dialog' | 'toast') =>
    all
      .filter(({ options }) => options.layer === layer)
      .map((overlay) => <OverlayPlace key={overlay.id} overlay={overlay} />)
  return (
    <>
      {drawn('dialog')}
      <LoadingView />
      <div role="status">{drawn('toast')}</div>
    </>
  )
}

/**
 * An overlay stays the same object for its whole life, so `memo` skips renders that come from the
 * list alone; real changes arrive through the notifiers below.
 */
const OverlayPlace = memo(function OverlayPlace({ overlay }: { overlay: Overlay }) {
  const { view, layer, motion, duration, anchor, modal, mask, staysOnTap } = overlay.options
  const phase = useValue(overlay.phase)
  const shown = useValue(overlay.shown)
  const dialogs = useValue(overlays.dialogs)
  // A closing dialog leaves this list at once, so the one below becomes active while the upper one
  // still fades. Toasts are not in the list and are never active.
  const active = dialogs.at(-1) === overlay
  // However many there are, one dims the page.
  const dims = dialogs.findLast(({ options }) => options.mask === 'dim') === overlay
  // A bubble over the keys of an input panel must not end the typing.
  const [typing] = useState(() => !modal && isTyping())
  const element = useRef<HTMLDivElement>(null)
  useFocusReturn(element, active && !typing)
  // Runs before the browser paints, when the view has a size to measure but nobody has seen it in
  // the wrong place.
  useLayoutEffect(() => {
    if (element.current && anchor) hang(element.current, anchor)
  }, [anchor])

  return (
    <ViewContextProvider context={overlay.context}>
      <ThemeElement>
        <div
          className={styles.place}
          data-phase={phase}
          data-covered={!shown || undefined}
          style={{ '--duration': `${duration}ms` } as CSSProperties}
        >
          {mask !== 'none' && (
            <div
              className={styles.mask}
              data-mask={mask}
              data-rests={(mask === 'dim' && !dims) || undefined}
              aria-hidden="true"
              // The second of two quick taps was meant for what opened the overlay.
              onClick={({ detail }) => !staysOnTap && detail < 2 && overlay.close()}
            />
          )}
          <div
            ref={element}
            className={`${styles.view} ${styles[motion]}`}
            data-hung={anchor?.side}
            {...(layer === 'dialog' && { inert: !active, tabIndex: -1 })}
            {...(modal && { role: 'dialog', 'aria-modal': true, 'aria-label': modal })}
          >
            <ErrorBoundary fallback={() => <Drop overlay={overlay} />}>{view}</ErrorBoundary>
          </div>
        </div>
      </ThemeElement>
    </ViewContextProvider>
  )
})

/** Nobody could answer an overlay whose view failed. */
function Drop({ overlay }: { overlay: Overlay }) {
  // Waits for the commit, because dropping changes the notifiers that `OverlayView` draws from,
  // which must not happen in the middle of a render.
  useEffect(() => overlay.drop(), [overlay])
  return null
}

function isTyping(): boolean {
  return document.activeElement?.matches('input, textarea, [contenteditable]') ?? false
}
