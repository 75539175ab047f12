import type {
  EmojiGroupObj,
  EmojiItemObj,
  EmojisListResultObj,
} from '#app/domain/emoji/EmojisListResultObj.ts'

/** An emoji as views use it. */
export interface Emoji {
  readonly name: string
  readonly groupCode: string | undefined
  readonly code: string | undefined
  /** 2 is a large one. */
  readonly type: 1 | 2
  readonly url: string | undefined
}

interface CategoryEmoji {
  readonly groupCode: string | undefined
  readonly emojis: readonly Emoji[]
}

let categories: readonly CategoryEmoji[] = []

/** The emojis that texts can name by their code. */
export const EmojiUtil = {
  /** Takes the place of all that were there; a description without groups changes nothing. */
  init({ emojiGroups }: EmojisListResultObj): void {
    if (!emojiGroups) return
    categories = emojiGroups
      .filter((group) => group !== null)
      .map((group) => ({
        groupCode: group.groupCode,
        emojis: (group.emojis ?? [])
          .filter((item) => item !== null)
          .map((item) => toEmoji(item, group)),
      }))
  },

  /** The emoji of a code in brackets: "[group_code]". */
  getEmojiImg(code: string): Emoji | undefined {
    const [groupCode, emojiCode, ...others] = code.slice(1, -1).split('_')
    if (emojiCode === undefined || others.length > 0) return undefined
    const category = categories.find((each) => each.groupCode === groupCode)
    return category?.emojis.find((emoji) => emoji.code === emojiCode)
  },
}

function toEmoji(item: EmojiItemObj, group: EmojiGroupObj): Emoji {
  return {
    name: item.name ?? '',
    groupCode: group.groupCode,
    code: item.code,
    type: item.type === '2' || group.type === '2' ? 2 : 1,
    url: item.img,
  }
}
