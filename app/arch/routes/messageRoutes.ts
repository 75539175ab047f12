/*
 * Sets out the paths of the chat and message pages and the values they are given. The one-to-one
 * chat stands under /flutter/user_message, the others under /message_center. Each page hands its
 * table to route, whose constructor writes the arguments into the query in the order of the table.
 * Plain entries such as message_type have no argument, so a caller can't change them.
 */
import { always, type Id, ifSet, route } from '#app/arch/routes/route.ts'

export class ChatModuleRoute extends route('/flutter/user_message') {}

/**
 * A missing username is written as '', so the page gets a text and not undefined.
 */
export class ChatRoute extends route('/', ChatModuleRoute, {
  userId: always<Id>('userid'),
  username: always<string>('username', (name = '') => name),
}) {}

export class MessageCenterModuleRoute extends route('/message_center') {}

/**
 * Adds a level whose child is '/', which gives the full path /message_center/chat_group/ with its
 * closing slash.
 */
class _ChatGroupModuleRoute extends route('/chat_group', MessageCenterModuleRoute) {}

/**
 * joined is the number 1 and is_new_create a real false; both are written whatever the arguments
 * say.
 */
export class ChatGroupRoute extends route('/', _ChatGroupModuleRoute, {
  chatGroupId: always<Id>('chat_group_id'),
  chatGroupName: ifSet<string>('chat_group_name'),
  joined: 1,
  is_new_create: false,
}) {}

class _MessageSearchModuleRoute extends route('/search', MessageCenterModuleRoute) {}

export class MessageSearchRoute extends route('/', _MessageSearchModuleRoute) {}

class _VoiceGroupModuleRoute extends route('/room', MessageCenterModuleRoute) {}

export class VoiceGroupRoute extends route('/', _VoiceGroupModuleRoute, {
  roomId: always<Id>('room_id'),
  channelId: ifSet<Id>('channel_id'),
  roomName: always<string>('room_name'),
  roomIcon: ifSet<string>('room_icon'),
}) {}

export class AtRoute extends route('/at', MessageCenterModuleRoute, {
  name: always<string>('name'),
  message_type: '16',
}) {}

export class AwardRoute extends route('/link_activity_notify', MessageCenterModuleRoute, {
  name: always<string>('name'),
}) {}

export class CommentRoute extends route('/comment', MessageCenterModuleRoute, {
  name: '回复我的',
}) {}

export class DeveloperRoute extends route('/developer', MessageCenterModuleRoute, {
  name: always<string>('name'),
}) {}

export class DiscountRoute extends route('/discount', MessageCenterModuleRoute, {
  name: always<string>('name'),
  message_type: '8',
}) {}

export class FollowRoute extends route('/follow', MessageCenterModuleRoute, {
  name: always<string>('name'),
  message_type: '4',
}) {}

/**
 * The message type is an argument here, not a fixed text as in the routes for follows and
 * discounts.
 */
export class NotifyRoute extends route('/notify', MessageCenterModuleRoute, {
  name: always<string>('name'),
  messageType: always<string>('message_type'),
}) {}

/**
 * The default title replaces an omitted name only; an empty text is kept.
 */
export class OfficialMsgV2Route extends route('/official_msg_v2', MessageCenterModuleRoute, {
  name: always<string>('name', (name = '官方消息') => name),
  subEntry: ifSet<string>('sub_entry'),
}) {}

export class SendToFriendRoute extends route('/send_to_friend', MessageCenterModuleRoute, {
  msg: always<string>('msg'),
  msgType: always<string>('msg_type'),
  addition: ifSet<string>('addition'),
}) {}

export class StrangerMessageRoute extends route('/stranger_message', MessageCenterModuleRoute, {
  name: '陌生人私信',
}) {}
