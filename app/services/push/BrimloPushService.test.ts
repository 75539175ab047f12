/*
 * Feeds messages into the one shared stream and notes in a single list what the typed streams make
 * of them, which also fixes the order across streams.
 */
import { expect, test } from 'vitest'
import { BrimloPushMessage } from '#app/domain/push/BrimloPushMessage.ts'
import { BrimloPushService } from '#app/services/push/BrimloPushService.ts'

test('each stream brings what the messages of its type hold', () => {
  const heard: unknown[] = []
  const { msgNotifyPushStream, chatGroupInfoUpdatePushStream, msgNotifyInteractivePushStream } =
    BrimloPushService
  const fail = (error: unknown) => heard.push((error as Error).name)
  // Data that can't be decoded reaches a listener as an error of the stream, so this one passes a
  // handler.
  msgNotifyPushStream.listen(({ messageId }) => heard.push(messageId), fail)
  chatGroupInfoUpdatePushStream.listen(({ chatGroupName }) => heard.push(chatGroupName))
  msgNotifyInteractivePushStream.listen((event) => heard.push(event))

  const push = (type: string, data: unknown = null) => {
    BrimloPushService.pushMessageStream.add(BrimloPushMessage.fromJson({ type, data }))
  }
  push('MSG_NOTIFY', { message_id: 7 })
  push('MSG_NOTIFY')
  push('MSG_NOTIFY', 'no object')
  push('CHAT_GROUP_INFO_UPDATE', { chat_group_name: '周三车队' })
  push('MSG_NOTIFY_INTERACTIVE', { event: 'like_or_favour' })
  push('MSG_NOTIFY_INTERACTIVE', { event: '' })
  push('MSG_NOTIFY_INTERACTIVE', ['event'])
  push('ELSE', { message_id: 8 })
  // Eight messages leave four entries: missing data, an empty event, an array and an unknown type
  // bring nothing.
  expect(heard).toEqual(['7', 'FormatException', '周三车队', 'like_or_favour'])
})
