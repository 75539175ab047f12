import { flag, int, list, one, text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'
import { darkableColor } from '#app/domain/DarkableColor.ts'
import { AvatarDecoration } from '#app/domain/user/BrimloUser.ts'

class NotifyImage extends record({
  fsize: int('fsize'),
  height: int('height'),
  mimetype: text('mimetype'),
  originalUrl: text('original_url'),
  url: text('url'),
  width: int('width'),
}) {}

/** The other party of a notice. */
export class UserA extends record({
  avartar: text('avartar'),
  avatarDecoration: one('avatar_decoration', () => AvatarDecoration),
  userid: text('userid'),
  username: text('username'),
}) {}

export class ChatGroupInfoNotify extends record({
  chatGroupId: text('chat_group_id'),
  mentionAll: flag('mention_all'),
  /** Ids of the users that the message mentions. */
  mentionId: list('mention_id', text),
}) {}

/** Stands in its own colour before the preview of a message. */
export class MessagePrefix extends record({
  color: darkableColor('color'),
  /** The highest notification setting of a row with which it still shows. */
  showNotifySetting: int('show_notify_setting'),
  text: text('text'),
}) {}

/** A notice for one row of the message center: the data of "MSG_NOTIFY". */
export class BrimloMsgNotifyData extends record({
  count: int('count'),
  onlyRedPoint: flag('only_red_point'),
  entry: text('entry'),
  img: one('img', () => NotifyImage),
  isTop: int('is_top'),
  isUser: flag('is_user'),
  /** Names the row. */
  messageId: text('message_id'),
  msgId: text('msg_id'),
  msgText: text('msg_text'),
  protocol: text('protocol'),
  read: flag('read').or(false),
  subEntry: text('sub_entry'),
  text: text('text'),
  /** Seconds since 1970. */
  timestamp: int('timestamp'),
  userA: one('user_a', () => UserA),
  chatGroupInfo: one('chat_group_info', () => ChatGroupInfoNotify),
  enableDelete: flag('enable_delete'),
  enableRead: flag('enable_read'),
  enableUnread: flag('enable_unread'),
  enableHide: flag('enable_hide'),
  hidden: flag('hidden'),
  msgPrefix: one('msg_prefix', () => MessagePrefix),
  senderId: text('sender_id'),
}) {}
