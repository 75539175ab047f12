/*
 * Defines two pages under /me by their paths and query keys.
 */
import { always, type Id, ifSet, route } from '#app/arch/routes/route.ts'

export class MeRoute extends route('/me') {}

export class ChatGroupCreateRoute extends route('/data/chat_group_manage/create', MeRoute, {
  currentHasShowChatGroup: always<boolean>('current_has_show_chat_group'),
}) {}

/**
 * Without a userId the key is left out, and the query holds target_sub_tab alone.
 */
export class TaskRoute extends route('/data/task', MeRoute, {
  userId: ifSet<Id>('userid'),
  target_sub_tab: 'achievement',
}) {}
