import type { Kind } from '#app/arch/records/Field.ts'
import { list, strictText, text } from '#app/arch/records/fields.ts'
import { type ReaderOf, record } from '#app/arch/records/record.ts'

export class EmojiItemObj extends record({
  code: strictText('code').writeNull(),
  img: strictText('img').writeNull(),
  name: strictText('name').writeNull(),
  /** "2" marks a large emoji. */
  type: text('type').writeNull(),
}) {}

export class EmojiGroupObj extends record({
  emojis: list('emojis', orNull(EmojiItemObj)).writeNull(),
  /** The picture on the group's tab. */
  groupImg: strictText('group_img').writeNull(),
  groupName: strictText('group_name').writeNull(),
  groupCode: strictText('group_code').writeNull(),
  /** "2" makes all its emojis large ones. */
  type: text('type').writeNull(),
}) {}

/** The application's own emojis, as the provider describes them. */
export class EmojisListResultObj extends record({
  emojiGroups: list('emoji_groups', orNull(EmojiGroupObj)).writeNull(),
  emojiVersion: strictText('emoji_version').writeNull(),
}) {}

/** Records of a list in which some may be `null`. */
function orNull<T>(reader: ReaderOf<T>): Kind<T | null> {
  return { read: (value) => (value === null ? null : reader.fromJson(value)), takesNull: true }
}
