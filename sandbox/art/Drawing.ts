import type { backdrops } from '#sandbox/art/backdrops.ts'

/**
 * The art of one game. `figure` is SVG in a box of 256 × 256. Its parts may be filled with
 * "url(#lit-RRGGBB)", a colour under light from above, or "url(#orb-RRGGBB)", the same on a ball.
 */
export interface Drawing {
  readonly backdrop: readonly (keyof typeof backdrops)[]
  readonly sky: readonly [top: string, bottom: string, glow: string]
  readonly figure: string
}

/** The same shape on both sides of the middle. */
export function both(half: string): string {
  return `${half}<g transform="matrix(-1 0 0 1 256 0)">${half}</g>`
}
