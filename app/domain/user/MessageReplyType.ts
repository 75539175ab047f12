/** What somebody did, as notices of replies say it. */
const messageReplyTypes = {
  replyComment: { value: 1, label: '回复了我的评论' },
  replyLink: { value: 2, label: '回复了我的帖子' },
  likeLink: { value: 3, label: '赞了我的帖子' },
  lineComment: { value: 7, label: '赞了我的帖子评论' },
  likeGame: { value: 13, label: '赞了我的游戏评价' },
  atMe: { value: 16, label: '@了我' },
  atMeFromComment: { value: 17, label: '@了我' },
  favourLink: { value: 18, label: '收藏了我的帖子' },
} as const

export type MessageReplyType = keyof typeof messageReplyTypes

/** The type of a wire value; an unknown one counts as a reply to a comment. */
export function messageReplyTypeFrom(value: unknown): MessageReplyType {
  const types = Object.keys(messageReplyTypes) as MessageReplyType[]
  return types.find((type) => messageReplyTypes[type].value === value) ?? 'replyComment'
}

export function messageReplyLabel(type: MessageReplyType): string {
  return messageReplyTypes[type].label
}
