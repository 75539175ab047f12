import { int, text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'

/** A chat group that has changed: the data of "CHAT_GROUP_INFO_UPDATE". */
export class ChatGroupInfoUpdateEvent extends record({
  chatGroupId: text('chat_group_id'),
  chatGroupName: text('chat_group_name'),
  chatGroupAvatar: text('chat_group_avatar'),
  chatGroupDesc: text('chat_group_desc'),
  createBy: text('create_by'),
  chatGroupMemberCount: int('chat_group_member_count'),
}) {}
