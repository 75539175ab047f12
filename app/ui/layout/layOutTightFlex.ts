export interface Size {
  readonly width: number
  readonly height: number
}

export interface Place extends Size {
  readonly left: number
  readonly top: number
}

/** What a box may measure. */
export interface Limits {
  readonly minWidth: number
  readonly maxWidth: number
  readonly minHeight: number
  readonly maxHeight: number
}

/** A share of the room that the other children leave: all of it, or as much as the child needs. */
export interface TightFlexible {
  readonly flex: number
  readonly fit: 'tight' | 'loose'
}

export type SelfAlignment = 'center' | 'end'

export interface TightFlexChild {
  /** The size that the child takes within limits. */
  measure(limits: Limits): Size
  readonly flexible?: TightFlexible
  /** Where the child lies across the direction, if not where the others do. */
  readonly alignment?: SelfAlignment
}

export interface TightFlexOptions {
  readonly direction: 'horizontal' | 'vertical'
  readonly mainAxisAlignment: 'start' | 'center' | 'end'
  readonly crossAxisAlignment: 'start' | 'center' | 'end' | 'stretch'
  /** Leaves out a child that doesn't fit, and all after it. */
  readonly truncate: boolean
  /** Lets children without a share be longer than the room. */
  readonly unconstrainedChildren: boolean
  /** Keeps the first child even if it doesn't fit, squeezed into the room there is. */
  readonly keepFirst: boolean
}

interface TightFlexLayout extends Size {
  /** Where the children lie that stay; all after them are left out. */
  readonly places: readonly Place[]
}

/** A row or column of the children that fit, and as long as they are. */
export function layOutTightFlex(
  options: TightFlexOptions,
  limits: Limits,
  children: readonly TightFlexChild[],
): TightFlexLayout {
  if (options.direction === 'horizontal') return layOutRow(options, limits, children)
  const turned = children.map((child) => ({
    measure: (within: Limits) => turnSize(child.measure(turnLimits(within))),
    flexible: child.flexible,
    alignment: child.alignment,
  }))
  const { places, ...size } = layOutRow(options, turnLimits(limits), turned)
  return {
    ...turnSize(size),
    places: places.map((place) => ({ ...turnSize(place), left: place.top, top: place.left })),
  }
}

function turnSize({ width, height }: Size): Size {
  return { width: height, height: width }
}

function turnLimits({ minWidth, maxWidth, minHeight, maxHeight }: Limits): Limits {
  return { minWidth: minHeight, maxWidth: maxHeight, minHeight: minWidth, maxHeight: maxWidth }
}

function layOutRow(
  options: TightFlexOptions,
  limits: Limits,
  children: readonly TightFlexChild[],
): TightFlexLayout {
  const { mainAxisAlignment, crossAxisAlignment, keepFirst } = options
  const { count, ...content } = fitRow(options, limits, children)
  const width = within(content.width, limits.minWidth, limits.maxWidth)
  const height = within(content.height, limits.minHeight, limits.maxHeight)
  const kept = children.slice(0, count)
  const stretches = crossAxisAlignment === 'stretch'
  const heights = { minHeight: stretches ? height : 0, maxHeight: height }

  let room = width
  const sizes = kept.map((child, index) => {
    if (shareOf(child)) return undefined
    const loose = looseLimits(options, room, height)
    const isSqueezed = keepFirst && index === 0 && exceeds(child.measure(loose), room)
    const maxWidth = stretches ? Number.POSITIVE_INFINITY : loose.maxWidth
    const size = child.measure({ minWidth: 0, maxWidth: isSqueezed ? room : maxWidth, ...heights })
    room -= size.width
    return size
  })
  const unit = Math.max(0, room) / sum(kept.map(shareOf))
  let left = width < content.width ? 0 : startOf(mainAxisAlignment, width - content.width)
  const places = kept.map((child, index) => {
    const size =
      sizes[index] ?? child.measure({ ...shareLimits(child, unit * shareOf(child)), ...heights })
    left += size.width
    const top = startOf(child.alignment ?? crossAxisAlignment, height - size.height)
    return { left: left - size.width, top, width: size.width, height: size.height }
  })
  return { width, height, places }
}

/** How many children fit, and the room that they take: first those without a share. */
function fitRow(
  options: TightFlexOptions,
  { maxWidth, maxHeight }: Limits,
  children: readonly TightFlexChild[],
): Size & { readonly count: number } {
  const { truncate, keepFirst } = options
  const all = looseLimits(options, maxWidth, maxHeight)
  const heights = { minHeight: 0, maxHeight }
  let room = maxWidth
  let content = { width: 0, height: 0, count: 0 }
  const add = ({ width, height }: Size) => {
    room -= width
    content = {
      width: content.width + width,
      height: Math.max(content.height, height),
      count: content.count + 1,
    }
  }

  for (const child of children.filter((child) => !shareOf(child))) {
    if (room <= 0) break
    const size = child.measure(all)
    const isFirst = keepFirst && content.count === 0
    if (!exceeds(size, room)) add(size)
    else if (isFirst) add(child.measure({ minWidth: 0, maxWidth: room, ...heights }))
    else if (truncate) break
    else add(size)
  }
  const unit = room / sum(children.map(shareOf))
  for (const child of children.filter(shareOf)) {
    const isFirst = keepFirst && content.count === 0
    if (room <= 0 || (truncate && !isFirst && exceeds(child.measure(all), room))) break
    add(child.measure({ ...shareLimits(child, unit * shareOf(child)), ...heights }))
  }
  return content
}

function shareOf({ flexible }: TightFlexChild): number {
  return Math.max(0, flexible?.flex ?? 0)
}

function looseLimits({ unconstrainedChildren }: TightFlexOptions, width: number, height: number) {
  const maxWidth = unconstrainedChildren ? Number.POSITIVE_INFINITY : Math.max(0, width)
  return { minWidth: 0, maxWidth, minHeight: 0, maxHeight: height }
}

/** In endless room there is nothing to share: each child is as long as it needs to be. */
function shareLimits({ flexible }: TightFlexChild, share: number) {
  const fills = flexible?.fit === 'tight' && share < Number.POSITIVE_INFINITY
  return { minWidth: fills ? share : 0, maxWidth: share }
}

function exceeds({ width }: Size, room: number): boolean {
  return width - room > 1e-10
}

function startOf(alignment: string, free: number): number {
  if (alignment === 'center') return free / 2
  return alignment === 'end' ? free : 0
}

function sum(values: readonly number[]): number {
  return values.reduce((total, value) => total + value, 0)
}

function within(value: number, min: number, max: number): number {
  return Math.max(min, Math.min(value, max))
}
