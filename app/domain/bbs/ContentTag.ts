import { json, text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'
import { darkableColor } from '#app/domain/DarkableColor.ts'

/** A chip under a post. */
export class ContentTag extends record({
  icon: text('icon'),
  text: text('text'),
  /** 1 makes a large chip. */
  styleType: json('style_type'),
  protocol: text('protocol'),
  bgColor: darkableColor('bg_color'),
  textColor: darkableColor('text_color'),
  align: text('align'),
}) {}
