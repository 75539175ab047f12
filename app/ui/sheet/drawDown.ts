import type { RefObject } from 'react'

type Part = RefObject<HTMLElement | null>

/**
 * Shows a sheet with this part of it drawn off the screen, 0 to 1, and its mask so much lighter.
 * Without numbers both go where they belong.
 */
export function drawDown(sheet: Part, mask: Part, part?: number, lighter = part): void {
  const transition = part === undefined ? '' : 'none'
  const translate = part === undefined ? '' : `0 ${part * 100}%`
  const opacity = lighter === undefined ? '' : `${1 - lighter}`
  if (sheet.current) Object.assign(sheet.current.style, { transition, translate })
  if (mask.current) Object.assign(mask.current.style, { transition, opacity })
}
