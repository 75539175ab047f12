import type { ReactNode } from 'react'

/** One choice of a selector, a menu or a group. */
export interface BrimloOption<T = unknown> {
  /** What it shows: a plain text, mostly. */
  readonly label: ReactNode
  readonly value?: T
  /** Whether it can be chosen; true unless told otherwise. */
  readonly enabled?: boolean
  /** A small picture before the label, as an image resource text. */
  readonly iconUrl?: string
}

/** Whether two options stand for the same choice, however they look. */
export function sameOption(a: BrimloOption, b: BrimloOption): boolean {
  if (a.value == null || b.value == null) return a.label === b.label && a.iconUrl === b.iconUrl
  return a.value === b.value
}
