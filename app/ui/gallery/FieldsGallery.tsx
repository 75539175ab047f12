/*
 * Shows the text inputs side by side in their states: empty with a hint, filled, disabled, limited
 * in length, and with several lines. Filled samples get their text from controllers, while the
 * others are left without one.
 */
import { type CSSProperties, useState } from 'react'
import { Exhibit } from '#app/ui/gallery/Exhibit.tsx'
import { BlockWordsTextFiled } from '#app/ui/input/BlockWordsTextFiled.tsx'
import { BrimloTextField } from '#app/ui/input/BrimloTextField.tsx'
import { SearchInput } from '#app/ui/input/SearchInput.tsx'
import { TextController } from '#app/ui/input/TextController.ts'

/**
 * Handed to the field as its style, to show that font, alignment, background and border can be set
 * from outside.
 */
const centred: CSSProperties = {
  font: 'var(--regular14)',
  color: 'var(--colorTextPrimary)',
  textAlign: 'center',
  background: 'var(--colorBgSurface)',
  border: '0.5px solid var(--colorBorderMuted)',
}

export function FieldsGallery() {
  // State keeps the controllers of the first render, so a later render does not bring back the
  // initial texts. The long one contains line breaks and goes to a field without maxLines, next to
  // one that is given three.
  const [texts] = useState({
    search: new TextController('开放世界'),
    remark: new TextController('一起开黑的小林'),
    word: new TextController('开箱'),
    long: new TextController('服务器经常在晚上八点以后卡顿，\n换过两次节点都一样。\n希望能看看。'),
  })
  return (
    <>
      <Exhibit title="搜索">
        <SearchInput hint="搜索话题" />
        <SearchInput hint="搜索话题" controller={texts.search} />
      </Exhibit>
      <Exhibit title="单行">
        <BrimloTextField hint="请输入备注" maxLines={1} />
        <BrimloTextField hint="请输入备注" maxLines={1} controller={texts.remark} />
        <BrimloTextField hint="不能填写" maxLines={1} enabled={false} />
        <BrimloTextField
          hint="输入收藏夹标题（8字内）"
          maxLines={1}
          maxLength={8}
          style={centred}
        />
      </Exhibit>
      <Exhibit title="多行">
        <BrimloTextField hint="请填写更详细的信息，以提高举报成功率" maxLines={3} />
        <BrimloTextField hint="说说你的想法" controller={texts.long} />
      </Exhibit>
      <Exhibit title="关键词">
        <BlockWordsTextFiled controller={texts.word} />
      </Exhibit>
    </>
  )
}
