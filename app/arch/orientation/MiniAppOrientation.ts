import type { Orientation } from '#app/platform/contract/phone.ts'

/** How a mini app wants to be shown. */
export interface MiniAppOrientation {
  readonly mode: 'portrait' | 'landscape'
  /** Whether the button with the mini app's menu goes away. */
  readonly hideCapsule: boolean
}

export const portrait: MiniAppOrientation = { mode: 'portrait', hideCapsule: false }

/** What a page asks for. Landscape always hides the capsule. */
export function parseMiniAppOrientation({
  mode,
  hideCapsule,
}: Readonly<Record<string, unknown>>): MiniAppOrientation | undefined {
  if ((mode !== 'portrait' && mode !== 'landscape') || typeof hideCapsule !== 'boolean') {
    return undefined
  }
  return { mode, hideCapsule: hideCapsule || mode === 'landscape' }
}

export function orientationsOf({ mode }: MiniAppOrientation): readonly Orientation[] {
  return mode === 'portrait' ? ['portraitUp'] : ['landscapeLeft', 'landscapeRight']
}
