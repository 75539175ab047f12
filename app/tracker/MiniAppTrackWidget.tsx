import type { ReactNode } from 'react'
import { flag, text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'
import { notBlankStr } from '#app/arch/texts.ts'
import { PageTracker } from '#app/tracker/PageTracker.tsx'

/** The mini app that a native page stands for, as the page's address tells it. */
export class MiniAppTrackInfo extends record({
  zSrc: text('z_src'),
  zSrcParent: text('z_src_parent'),
  miniProgramId: text('mini_program_id'),
  miniProgram: flag('mini_program').or(false),
}) {}

/** Tracks a native page as the mini app that it stands for; `miniAppId` is used where `info` has none. */
export function MiniAppTrackWidget(props: {
  info?: MiniAppTrackInfo
  miniAppId: string
  children: ReactNode
}) {
  const { info, miniAppId, children } = props
  const addition = {
    mini_app_id: info?.miniProgramId ?? miniAppId,
    ...(info?.miniProgram && { ctn: 'mini_app' }),
    ...(notBlankStr(info?.zSrc) && { z_src: info.zSrc }),
    ...(notBlankStr(info?.zSrcParent) && { z_src_parent: info.zSrcParent }),
  }
  return (
    <PageTracker path="/native/page_event" addition={addition}>
      {children}
    </PageTracker>
  )
}
