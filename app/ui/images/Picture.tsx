import { type CSSProperties, type ReactNode, useEffect, useState } from 'react'
import {
  AppEvent,
  registerAppEventObserver,
  unregisterAppEventObserver,
} from '#app/arch/AppEvent.ts'
import { useLatest } from '#app/arch/useLatest.ts'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { icons } from '#app/ui/icons/icons.ts'
import { FirstFrame } from '#app/ui/images/FirstFrame.tsx'
import styles from '#app/ui/images/Picture.module.css'

export interface PictureLook {
  width?: number
  height?: number
  fit?: 'contain' | 'cover'
  /** Fills the picture's shape with this colour. */
  color?: string
  borderRadius?: CSSProperties['borderRadius']
  /** A line over the picture's edge. */
  border?: { readonly width: number; readonly color: string }
  style?: CSSProperties
  /** What a screen reader says; a picture without it is decoration. */
  alt?: string
  /** Stands in place of a picture that can't be loaded; `null` leaves nothing there. */
  error?: ReactNode
  /** Ground of the place while the picture isn't there. */
  placeholderColor?: string
  /** Shows the picture without fading it in. */
  isRemoveAnimation?: boolean
  /** Shows only the first frame of an animated picture. */
  stopAnimation?: boolean
}

/** Shows the first of some addresses that can be loaded. */
export function Picture(props: PictureLook & { addresses: readonly string[]; fade: number }) {
  const { addresses, width, height, fit = 'contain', color, borderRadius, border, alt = '' } = props
  const [tried, setTried] = useState(0)
  const address = addresses[tried]
  useNetworkRecovery(address === undefined, () => setTried(0))

  const place = {
    width,
    height,
    borderRadius,
    ...(border && {
      outline: `${border.width}px solid ${border.color}`,
      outlineOffset: -border.width,
    }),
    '--ground': props.placeholderColor,
    '--fade': `${props.isRemoveAnimation ? 0 : props.fade}ms`,
    ...props.style,
  }
  if (address === undefined) {
    if (props.error !== undefined) return props.error
    return (
      <span className={styles.placeholder} style={place} {...named(alt)}>
        <GlyphIcon icon={icons.logo} size={glyphSize(width, height)} />
      </span>
    )
  }
  // The picture lies outside its box then: what shows is the ground, in the picture's shape.
  const tint = color && {
    objectPosition: '-9999px',
    background: color,
    mask: `url(${JSON.stringify(address)}) center / ${fit} no-repeat`,
  }
  const shared = {
    className: styles.picture,
    style: { ...place, ...tint, objectFit: fit },
    'data-ground': props.placeholderColor && true,
    onError: () => setTried(tried + 1),
  }
  if (props.stopAnimation) {
    return <FirstFrame {...shared} {...named(alt)} {...{ address, width, height }} />
  }
  return (
    <img {...shared} ref={markLoading} src={address} alt={alt} loading="lazy" decoding="async" />
  )
}

/** Calls `retry` when the network is back, as long as something is missing. */
function useNetworkRecovery(isMissing: boolean, retry: () => void): void {
  const latest = useLatest(retry)
  useEffect(() => {
    if (!isMissing) return
    const observer = {
      onAppEvent(event: AppEvent) {
        if (event === AppEvent.networkRecovery) latest.current()
      },
    }
    registerAppEventObserver(observer)
    return () => unregisterAppEventObserver(observer)
  }, [isMissing, latest])
}

/** What stands for a picture has its name, if it has one. */
function named(alt: string) {
  return alt ? { role: 'img', 'aria-label': alt } : { 'aria-hidden': true }
}

/** A picture from the cache is there at once; any other is marked until it has come. */
function markLoading(image: HTMLImageElement | null): void {
  if (!image || image.complete) return
  image.dataset.loading = ''
  image.addEventListener('load', () => {
    delete image.dataset.loading
  })
}

/** The mark in place of a picture; in large places it is as large as icons are around it. */
function glyphSize(width = Infinity, height = Infinity): number | undefined {
  const side = Math.min(width, height)
  if (side <= 20) return 10
  return side <= 50 ? 16 : undefined
}
