import type { IconNode } from 'lucide'
import { type CSSProperties, type ReactNode, useLayoutEffect } from 'react'
import { useValue } from '#app/arch/useValue.ts'
import { ValueNotifier } from '#app/arch/ValueNotifier.ts'
import { useScope } from '#app/arch/viewScopes.tsx'
import { icons } from '#app/ui/icons/icons.ts'
import { BaseBrimloAppBar } from '#app/ui/scaffold/BaseBrimloAppBar.tsx'
import { BrimloAppBarActionButton } from '#app/ui/scaffold/BrimloAppBarActionButton.tsx'
import { scaffoldScope } from '#app/ui/scaffold/BrimloScaffoldState.tsx'
import styles from '#app/ui/scaffold/BrimloTitleAppBar.module.css'
import { useWayBack } from '#app/ui/scaffold/useWayBack.ts'
import { useTheme } from '#app/ui/theme/BrimloTheme.tsx'
import type { Brightness } from '#app/ui/theme/colorScheme.ts'

/** Colours of what stands on dark and on light ground. */
const foregrounds = { light: '#e1e2e3', dark: '#14191e' }

/** The bar on top of a page: the way back, a title and buttons. */
export function BrimloTitleAppBar(props: {
  title?: ReactNode
  titleTextStyle?: CSSProperties
  /** Whether the title stands in the middle where it fits; it does by default. */
  centerTitle?: boolean
  /** By default the way back shows where something lies below the page; `false` always shows it. */
  hideBackButton?: boolean
  backIcon?: IconNode
  /** Stands there where no way back shows. */
  leading?: ReactNode
  /** `BrimloAppBarActionButton`s. */
  actions?: ReactNode
  backgroundColor?: string
  foregroundColor?: string
  /** `light` on dark ground; the icons of the phone's status bar follow it. */
  foregroundBrightness?: Brightness
  showBottomBorder?: boolean
}) {
  const { title, titleTextStyle, centerTitle = true, leading, actions, foregroundColor } = props
  const { backgroundColor, showBottomBorder, backIcon = icons.back } = props
  const brightness = useForegroundBrightness(props.foregroundBrightness)
  const brightnessColor = brightness && foregrounds[brightness]
  const color = foregroundColor ?? brightnessColor
  const { exists, goBack } = useWayBack()
  const showsBack = props.hideBackButton === undefined ? exists : !props.hideBackButton
  const padding = useTheme(({ appBar }) => appBar.actionGroupPadding)
  return (
    <BaseBrimloAppBar
      leading={
        showsBack ? (
          <BrimloAppBarActionButton
            icon={backIcon}
            text="返回"
            color={brightnessColor ?? foregroundColor}
            onTap={goBack}
          />
        ) : (
          leading
        )
      }
      head={
        <div
          className={styles.title}
          style={{ ...titleTextStyle, color: color ?? titleTextStyle?.color }}
        >
          {typeof title === 'string' ? <h1>{title}</h1> : title}
        </div>
      }
      tail={
        <div className={styles.actions} style={{ color, padding: `0 ${padding}px` }}>
          {actions}
        </div>
      }
      backgroundColor={backgroundColor}
      centerTitle={centerTitle}
      foregroundBrightness={brightness}
      showBottomBorder={showBottomBorder}
    />
  )
}

const nothing = new ValueNotifier(undefined)

/** What the page gave last: by drawing the bar anew, or through its scaffold while it's shown. */
function useForegroundBrightness(given: Brightness | undefined): Brightness | undefined {
  const asked = useScope(scaffoldScope)?.foregroundBrightness
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new value counts again
  useLayoutEffect(() => {
    return () => {
      if (asked) asked.value = undefined
    }
  }, [asked, given])
  return useValue(asked ?? nothing) ?? given
}
