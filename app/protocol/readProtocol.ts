/*
 * Turns a text or a parsed object into a typed message. `parseProtocolToJson` unpacks the text,
 * `readProtocol` finds the kind and lets its class read the fields, and `readProtocolText` joins
 * the two. Both steps pass their failures through `reported` before throwing, so a failed message
 * is tracked once.
 */
import { logger } from '#app/arch/logger.ts'
import { FormatException, isJsonMap, type JsonMap, readJson } from '#app/arch/records/readJson.ts'
import type { ReaderOf } from '#app/arch/records/record.ts'
import { blankStr } from '#app/arch/texts.ts'
import { maskProtocol, maskProtocolText } from '#app/protocol/maskProtocol.ts'
import { HelloWorldProtocol } from '#app/protocol/messages/HelloWorldProtocol.ts'
import { navigationMessages } from '#app/protocol/messages/navigation.ts'
import { OpenAppUrlProtocol } from '#app/protocol/messages/OpenAppUrlProtocol.ts'
import { OpenSchemeProtocol } from '#app/protocol/messages/OpenSchemeProtocol.ts'
import { OpenWXMiniProgramProtocol } from '#app/protocol/messages/OpenWXMiniProgramProtocol.ts'
import { ReportDataProtocol } from '#app/protocol/messages/ReportDataProtocol.ts'
import { VibrateProtocol } from '#app/protocol/messages/VibrateProtocol.ts'
import type { Protocol } from '#app/protocol/Protocol.ts'
import {
  InvalidProtocolError,
  reported,
  UnimplementedProtocolError,
} from '#app/protocol/protocolErrors.ts'
import { type ProtocolType, protocolTypeOf } from '#app/protocol/protocolTypes.ts'

/** The message class of each kind; some kinds share one and come out as that one's kind. */
const messages: Partial<Record<ProtocolType, ReaderOf<Protocol>>> = {
  ...navigationMessages,
  helloWorld: HelloWorldProtocol,
  interceptBackPressed: HelloWorldProtocol,
  updateAuthorBoundingTop: HelloWorldProtocol,
  adapteSoftKeyBoard: HelloWorldProtocol,
  startListenerScreenshot: HelloWorldProtocol,
  reportData: ReportDataProtocol,
  vibrate: VibrateProtocol,
  openScheme: OpenSchemeProtocol,
  openAppURL: OpenAppUrlProtocol,
  openWXMiniProgram: OpenWXMiniProgramProtocol,
}

/** Reads a message; `caseSensitive` as in `protocolTypeOf`. */
export function readProtocol(json: JsonMap, options?: { caseSensitive?: boolean }): Protocol {
  try {
    const { protocol_type: name = null } = json
    if (name !== null && typeof name !== 'string') {
      throw new FormatException('"protocol_type" is not readable')
    }
    // A missing or null name becomes undefined, finds no kind and ends as unimplemented.
    const type = protocolTypeOf(name ?? undefined, options)
    // A kind that is listed in `protocolTypes.ts` but has no class here fails just like an unknown
    // name.
    const message = type && messages[type]
    if (!message) throw new UnimplementedProtocolError(maskProtocol(json))
    return message.fromJson(json)
  } catch (error) {
    throw reported(error)
  }
}

/** Reads a message's text; nothing for a blank one. */
export function readProtocolText(text: string | null | undefined): Protocol | undefined {
  if (blankStr(text)) return undefined
  return readProtocol(parseProtocolToJson(text as string), { caseSensitive: true })
}

/**
 * Matches a flag only when it fills the quotes, so "1true" stays a text. Keys match too:
 * `"true":1` loses its quotes and no longer parses.
 */
const quotedFlag = /(?<!\w)"(true|false)"(?!\w)/g

/** Takes a message apart: JSON, or a link of this application that holds it, encoded or not. */
export function parseProtocolToJson(text: string): JsonMap {
  let body = text.trim().replace(/^brimlo:\/\//, '')
  try {
    // JSON that shows its brace is not decoded, since a bare percent sign, as in "100%", would
    // make `decodeURIComponent` throw.
    if (!body.startsWith('{')) body = decodeURIComponent(body)
    // Pages write flags as texts.
    body = body.replace(quotedFlag, '$1')
    const json = readJson(body)
    if (!isJsonMap(json)) throw new FormatException('Not a JSON object')
    logger.t(`BrimloProtocolParse: ${maskProtocol(json)}`)
    return json
  } catch (error) {
    // There may be no object to mask by key at this point, so the raw text is cut at the first
    // private key.
    const masked = maskProtocolText(body)
    logger.t(`BrimloProtocolParse: ${masked}`)
    throw reported(new InvalidProtocolError(`The protocol body can only be Json, ${error}`, masked))
  }
}
