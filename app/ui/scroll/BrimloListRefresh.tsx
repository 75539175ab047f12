import type { ReactNode } from 'react'
import { BrimloRefresh } from '#app/ui/scroll/BrimloRefresh.tsx'
import type { ScrollController } from '#app/ui/scroll/ScrollController.ts'

/** A list that comes page by page. */
export interface AutoPageList {
  /** Loads the next page, unless the list is at its end or loads already. */
  loadMore(): Promise<boolean>
  /** Loads the list anew from its first page. */
  refresh(): Promise<unknown>
}

/** A scroller whose end loads the next page of a list, and whose start refreshes it. */
export function BrimloListRefresh(props: {
  children: ReactNode
  list: AutoPageList
  disableRefresh?: boolean
  controller?: ScrollController
  paddingEnd?: number | string
}) {
  const { list, disableRefresh = false, ...others } = props
  return (
    <BrimloRefresh
      {...others}
      onLoad={() => list.loadMore()}
      onRefresh={disableRefresh ? undefined : () => list.refresh()}
    />
  )
}
