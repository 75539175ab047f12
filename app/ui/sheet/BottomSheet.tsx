import { type CSSProperties, type ReactNode, useRef } from 'react'
import styles from '#app/ui/sheet/BottomSheet.module.css'
import { Sheet } from '#app/ui/sheet/Sheet.tsx'
import { useDragToClose } from '#app/ui/sheet/useDragToClose.ts'

export interface BottomSheetOptions {
  /** What the sheet is about, for screen readers. */
  label: string
  /** `transparent` leaves ground and corners to the view; the theme's surface colour by default. */
  backgroundColor?: string
  /** A CSS length: "80cqh" are 80 % of the screen's height. */
  maxHeight?: string
  /** Whether it can be drawn down to close it; it can by default. */
  enableDrag?: boolean
  /** Whether a tap beside it closes it; it does by default. */
  isDismissible?: boolean
  /** Whether the view keeps clear of the phone's gestures below; it does by default. */
  bottomSafeArea?: boolean
  /** Whether the view stands on the keyboard; it does by default. */
  viewInsetsSafeArea?: boolean
  /** How it comes and goes: a CSS timing function, `ease` by default. */
  animationCurve?: string
}

/** What `showBrimloBottomSheet` opens. */
export function BottomSheet(props: BottomSheetOptions & { children: ReactNode }) {
  const { label, backgroundColor, maxHeight, animationCurve, children } = props
  const { enableDrag = true, isDismissible = true } = props
  const { bottomSafeArea = true, viewInsetsSafeArea = true } = props
  const sheet = useRef<HTMLDivElement>(null)
  const mask = useRef<HTMLDivElement>(null)
  useDragToClose(sheet, mask, enableDrag)
  const look = {
    background: backgroundColor,
    '--maxHeight': maxHeight,
    '--curve': animationCurve,
  } as CSSProperties
  return (
    <Sheet
      ref={sheet}
      mask={mask}
      label={label}
      isDismissible={isDismissible}
      className={styles.sheet}
      style={look}
      data-square={backgroundColor === 'transparent' || undefined}
      data-safe={bottomSafeArea || undefined}
      data-on-keyboard={viewInsetsSafeArea || undefined}
    >
      {children}
    </Sheet>
  )
}
