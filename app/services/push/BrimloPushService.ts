import { type ConvertedStream, EventStream } from '#app/arch/EventStream.ts'
import { isJsonMap, type Json } from '#app/arch/records/readJson.ts'
import { BrimloMsgNotifyData } from '#app/domain/push/BrimloMsgNotifyData.ts'
import type { BrimloPushMessage } from '#app/domain/push/BrimloPushMessage.ts'
import { ChatGroupInfoUpdateEvent } from '#app/domain/push/ChatGroupInfoUpdateEvent.ts'

/** This application opens no push connection: whoever opens one adds what it brings. */
const pushMessageStream = new EventStream<BrimloPushMessage>()

/** What messages of one type hold; those that hold nothing, or that `decode` gives up, are left out. */
function getPushMessageDataStream<Data>(
  type: string,
  decode: (data: Json) => Data | undefined,
): ConvertedStream<Data> {
  return pushMessageStream.map(({ type: given, data = null }) =>
    given === type && data !== null ? decode(data) : undefined,
  )
}

export const BrimloPushService = {
  pushMessageStream,
  getPushMessageDataStream,

  /** Notices for the rows of the message center. */
  msgNotifyPushStream: getPushMessageDataStream('MSG_NOTIFY', (data) =>
    BrimloMsgNotifyData.fromJson(data),
  ),

  chatGroupInfoUpdatePushStream: getPushMessageDataStream('CHAT_GROUP_INFO_UPDATE', (data) =>
    ChatGroupInfoUpdateEvent.fromJson(data),
  ),

  /** Names of what others did with the user's posts: "like_or_favour". */
  msgNotifyInteractivePushStream: getPushMessageDataStream('MSG_NOTIFY_INTERACTIVE', (data) => {
    const event = isJsonMap(data) ? data.event : undefined
    return typeof event === 'string' && event !== '' ? event : undefined
  }),
}
