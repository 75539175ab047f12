import { type CSSProperties, useState } from 'react'
import { BlockWordsTextFiled } from '#app/ui/input/BlockWordsTextFiled.tsx'
import { BrimloTextField } from '#app/ui/input/BrimloTextField.tsx'
import { SearchInput } from '#app/ui/input/SearchInput.tsx'
import { TextController } from '#app/ui/input/TextController.ts'

const column: CSSProperties = { display: 'grid', gap: 12 }
const centred: CSSProperties = {
  font: 'var(--regular14)',
  color: 'var(--colorTextPrimary)',
  textAlign: 'center',
  background: 'var(--colorBgSurface)',
  border: '0.5px solid var(--colorBorderMuted)',
}
const inCard: CSSProperties = { height: 70, textAlign: 'start' }

export function FieldsGallery() {
  const [texts] = useState({
    search: new TextController('开放世界'),
    empty: new TextController(),
    word: new TextController('开箱'),
    long: new TextController('服务器经常在晚上八点以后卡顿，\n换过两次节点都一样。\n希望能看看。'),
  })
  return (
    <>
      <section style={column}>
        <SearchInput hint="搜索话题" />
        <SearchInput hint="搜索话题" controller={texts.search} />
      </section>
      <section style={column}>
        <BrimloTextField hint="请输入备注" maxLines={1} />
        <BrimloTextField
          hint="输入收藏夹标题（8字内）"
          maxLines={1}
          maxLength={8}
          style={centred}
        />
        <BrimloTextField hint="不能填写" maxLines={1} enabled={false} />
        <BrimloTextField hint="请填写更详细的信息，以提高举报成功率" maxLines={3} style={inCard} />
        <BrimloTextField hint="说说你的想法" controller={texts.long} />
      </section>
      <section style={column}>
        <BlockWordsTextFiled controller={texts.empty} />
        <BlockWordsTextFiled controller={texts.word} />
      </section>
    </>
  )
}
