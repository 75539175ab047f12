/*
 * Turns the status of a refresh into a face and a short text, in a strip marked `data-extra`
 * before the content.
 */
import { useRef, useState } from 'react'
import { Racer } from '#app/ui/scroll/Racer.tsx'
import type { RefreshStatus } from '#app/ui/scroll/Refresh.ts'
import styles from '#app/ui/scroll/RefreshHeader.module.css'
import { useVisibleFraction } from '#app/ui/scroll/useVisibleFraction.ts'

/**
 * As high as the `Racer`; `BrimloRefresh` also uses it as the room held open and as the offset it
 * scrolls to.
 */
export const headerHeight = 50

const says = {
  idle: { mood: 'racing', text: '' },
  armed: { mood: 'racing', text: '' },
  refreshing: { mood: 'racing', text: '正在刷新' },
  completed: { mood: 'home', text: '刷新完成' },
  failed: { mood: 'lost', text: '刷新失败' },
} as const satisfies Record<RefreshStatus, object>

/** Stands before the content of a list, where a pull brings it into view. */
export function RefreshHeader({ status, shown }: { status: RefreshStatus; shown: boolean }) {
  const header = useRef<HTMLDivElement>(null)
  // The face is mounted only while some of the header is in view.
  const [seen, setSeen] = useState(false)
  useVisibleFraction(header, (fraction) => setSeen(fraction > 0))
  // A finished status lasts until the next pull, so the text depends on `shown` too and goes when
  // the room closes.
  const { mood, text } = says[status]
  return (
    <div ref={header} className={styles.header} role="status" data-extra="">
      {seen && <Racer mood={mood} />}
      <span className={styles.text}>{shown && text}</span>
    </div>
  )
}
