import { DatabaseTable } from '#app/arch/DatabaseTable.ts'

/** Files that were downloaded, and the tasks that did it. */
export const downloads = new DatabaseTable('download', {
  file_id: 'TEXT PRIMARY KEY',
  task_id: 'TEXT NOT NULL',
})

export const friendTips = new DatabaseTable(
  'friend_tips',
  { user_id: 'INTEGER NOT NULL', to_user_id: 'INTEGER NOT NULL', shown: 'INTEGER' },
  ['user_id', 'to_user_id'],
)

export const chatGroupTopMessages = new DatabaseTable(
  'chat_group_top_messages',
  {
    user_id: 'INTEGER NOT NULL',
    message_id: 'INTEGER NOT NULL',
    set_top_time: 'INTEGER NOT NULL',
    hide: 'INTEGER',
  },
  ['user_id', 'message_id', 'set_top_time'],
)

export const chatGroupApplyInfo = new DatabaseTable(
  'chat_group_apply_info',
  {
    chat_group_id: 'INTEGER NOT NULL',
    user_id: 'INTEGER NOT NULL',
    latest_apply_time: 'INTEGER NOT NULL',
    hide: 'INTEGER',
  },
  ['chat_group_id', 'user_id', 'latest_apply_time'],
)

/** Comments that were begun and not sent: one for each comment, thread or post that they answer. */
export const commentDrafts = new DatabaseTable('comment_draft', {
  link_id: 'VARCHAR NOT NULL',
  reply_id: 'VARCHAR',
  root_id: 'VARCHAR',
  text: 'TEXT',
  image_urls: 'TEXT',
  is_cy: 'INTEGER',
})
