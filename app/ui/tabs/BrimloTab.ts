import type { IconNode } from 'lucide'
import type { ReactNode } from 'react'

/** What a feature says of a tab; each bar shows the parts that it knows. */
export interface BrimloTab<Value = unknown> {
  readonly text?: string
  /** Stands before the text: an icon of the tables, or the server's image resource text. */
  readonly icon?: IconNode | string
  /** Whatever the feature wants to know the tab by. */
  readonly value?: Value
  /** Shown in place of the text while the tab is selected … */
  readonly selectedView?: ReactNode
  /** … and while it isn't. */
  readonly unselectedView?: ReactNode
  /** What can be chosen on the tab itself. */
  readonly children?: readonly BrimloTab<Value>[]
}
