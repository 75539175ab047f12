import { Children, type ReactNode, useLayoutEffect, useRef } from 'react'
import { layOutTightFlex, type TightFlexOptions } from '#app/ui/layout/layOutTightFlex.ts'
import styles from '#app/ui/layout/TightFlex.module.css'

const defaults: TightFlexOptions = {
  direction: 'horizontal',
  mainAxisAlignment: 'start',
  crossAxisAlignment: 'start',
  truncate: false,
  unconstrainedChildren: false,
  keepFirst: false,
}

/**
 * A row or column that leaves out the children that don't fit. It measures them, so rows of long
 * lists do with CSS instead: let them wrap, and cut off the second line.
 */
export function TightFlex(props: Partial<TightFlexOptions> & { children: ReactNode }) {
  const options = { ...defaults, ...props }
  const box = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const node = box.current
    const parent = node?.parentElement
    if (!parent) return
    leaveOut(node, options)
    let timer: ReturnType<typeof setTimeout> | undefined
    const observer = new ResizeObserver(() => {
      // Not at once: a box that changes while its size is told counts as an error.
      clearTimeout(timer)
      timer = setTimeout(() => leaveOut(node, options))
    })
    for (const element of [parent, ...parent.children, ...node.children]) observer.observe(element)
    return () => {
      clearTimeout(timer)
      observer.disconnect()
    }
  })
  return (
    <div
      ref={box}
      className={styles.box}
      data-direction={options.direction}
      style={{ justifyContent: options.mainAxisAlignment }}
    >
      {Children.map(props.children, (child) => (
        <div className={styles.item} style={{ alignItems: options.crossAxisAlignment }}>
          {child}
        </div>
      ))}
    </div>
  )
}

/** Marks the children that don't fit, and those that must shrink. */
function leaveOut(box: HTMLElement, options: TightFlexOptions): void {
  const items = [...box.children]
  box.dataset.measuring = ''
  const room = box.getBoundingClientRect()
  const sizes = items.map((item) => item.getBoundingClientRect())
  delete box.dataset.measuring
  const { places } = layOutTightFlex(
    options,
    // Sums of measured lengths are a little off.
    { minWidth: 0, maxWidth: room.width + 0.1, minHeight: 0, maxHeight: room.height + 0.1 },
    sizes.map(({ width, height }) => ({
      measure: ({ maxWidth, maxHeight }) => ({
        width: Math.min(width, maxWidth),
        height: Math.min(height, maxHeight),
      }),
    })),
  )
  const length = options.direction === 'horizontal' ? 'width' : 'height'
  for (const [index, item] of items.entries()) {
    const place = places[index]
    item.toggleAttribute('data-out', !place)
    item.toggleAttribute('data-squeezed', !!place && place[length] < (sizes[index]?.[length] ?? 0))
  }
}
