/*
 * Turns calls of the accelerator into requests of brimloApiClient and their answers into records.
 * Functions that return a Model hand over the decoded result, while those that return an Envelope
 * pass on the whole answer, so their callers must check its status themselves. Failures arrive as
 * the error side of an Either, and a successful Model may still hold undefined. The functions
 * share no state here. Parameters go out in the order in which they are written, and undefined
 * ones are left out.
 */
import { AccAccountInfo } from '#app/accelerator/engine/records/AccAccountInfo.ts'
import { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import { AccGameRankList } from '#app/accelerator/engine/records/AccGameRankList.ts'
import { AccNodeResult } from '#app/accelerator/engine/records/AccNodeResult.ts'
import { DomainAndRouteResult } from '#app/accelerator/engine/records/DomainAndRouteResult.ts'
import { LocalAccGamesResult } from '#app/accelerator/engine/records/LocalAccGamesResult.ts'
import { PurchaseVipInfo } from '#app/accelerator/engine/records/PurchaseVipInfo.ts'
import { UserVipInfo } from '#app/accelerator/engine/records/UserVipInfo.ts'
import type { GatewayRouteData } from '#app/accelerator/engine/records/workerMessages.ts'
import { tryInt } from '#app/arch/converters.ts'
import type { Either } from '#app/arch/Either.ts'
import { list, text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'
import { mustNotBlank } from '#app/arch/texts.ts'
import { brimloApiClient } from '#app/http/clients.ts'
import type { RemoteException } from '#app/http/RemoteException.ts'
import type { Result } from '#app/http/Result.ts'

/** What the answer holds, if anything. */
type Model<T> = Promise<Either<RemoteException, T | undefined>>

/** The whole answer: its status, which may be another than "ok", is for the caller to judge. */
type Envelope = Promise<Either<RemoteException, Result>>

/**
 * Ids may be unknown when a request is made. Where blank text must count as unknown too, the
 * function passes it through mustNotBlank.
 */
type Text = string | undefined

/**
 * These three records just unwrap a list from the result. Because of or([]), a result without the
 * field gives an empty list instead of a decoding error; an entry of the wrong kind still fails.
 */
class FoundGames extends record({ games: list('games', () => AccGameItem).or([]) }) {}
class HotWords extends record({ words: list('hot_words', text).or([]) }) {}
class Translations extends record({ texts: list('translate_list', text).or([]) }) {}

export function getDomainAndRoute(accId: Text, regionId: Text): Model<DomainAndRouteResult> {
  // The closing "/" is part of the path: isAccPath compares whole paths, and without it
  // markAccRequest would take this one for the community's.
  return brimloApiClient.getModel(
    '/proxy/mobile/get_domain_and_route/',
    (json) => DomainAndRouteResult.fromJson(json),
    { queryParameters: { acc_id: accId, region_id: regionId } },
  )
}

export function getMobileNodeList(accId: Text, regionId: Text): Model<AccNodeResult> {
  // The ids are handed on as they are, without the mustNotBlank that stopAcc uses, so an id of
  // mere spaces isn't turned into a missing one here.
  return brimloApiClient.getModel(
    '/proxy/mobile_node_list/',
    (json) => AccNodeResult.fromJson(json),
    { queryParameters: { acc_id: accId, region_id: regionId } },
  )
}

/** Reports a finished session. `duration` is in milliseconds. */
export function stopAcc(
  accId: Text,
  discharge: Text,
  duration: number,
  sessionId: string,
): Envelope {
  // A GET although it reports something, so these fields travel in the query. The duration is cut
  // to whole milliseconds: 1500.9 is sent as 1500.
  return brimloApiClient.getResult('/proxy/mobile/stop_acc/', {
    session_id: sessionId,
    acc_id: mustNotBlank(accId),
    duration: Math.trunc(duration),
    discharge: mustNotBlank(discharge),
  })
}

export function postReportRouteData(accId: Text, routeData: GatewayRouteData): Envelope {
  // The form has a single field, "data", whose value is JSON. tryInt makes the id a number there,
  // so '70101' becomes 70101. For an id that is no number it gives undefined, which JSON.stringify
  // drops, so the routes are still reported without acc_id.
  return brimloApiClient.postResult('/proxy/mobile/upload_game_server_route/', {
    data: JSON.stringify({ acc_id: tryInt(accId), ...routeData.toJson() }),
  })
}

export function getGameRankList(
  limit: number,
  offset: number,
  sortType?: string,
): Model<AccGameRankList> {
  // offset counts games, not pages: with a limit of 30, the third page starts at 60. Without a
  // sortType the query has no sort_type.
  return brimloApiClient.getModel(
    '/game/mobile/get_rank_list/',
    (json) => AccGameRankList.fromJson(json),
    { queryParameters: { offset, limit, sort_type: sortType } },
  )
}

/** Which of these packages, joined with ",", are games that can be accelerated. */
export function getLocalGameList(packages: string): Model<LocalAccGamesResult> {
  // The third argument of postModel is the form itself, whereas getModel takes its query wrapped
  // in queryParameters.
  return brimloApiClient.postModel(
    '/proxy/mobile/get_local_game_list/',
    (json) => LocalAccGamesResult.fromJson(json),
    { data: packages },
  )
}

export function getGameDetailsV2(appid: string): Model<AccGameItem> {
  return brimloApiClient.getModel(
    '/game/mobile/get_game_detail_v2',
    (json) => AccGameItem.fromJson(json),
    { queryParameters: { appid } },
  )
}

export function searchGame(keyword: string): Model<readonly AccGameItem[]> {
  // An answer without games gives an empty list, but a null result gives undefined, so callers
  // must handle both.
  return brimloApiClient.getModel(
    '/proxy/mobile/search_game_v2/',
    (json) => FoundGames.fromJson(json).games,
    { queryParameters: { q: keyword } },
  )
}

export function getHotSearchKeywords(): Model<readonly string[]> {
  // As in searchGame, missing words are an empty list, while the value as a whole may be
  // undefined.
  return brimloApiClient.getModel(
    '/proxy/mobile/hot_search_keyword/',
    (json) => HotWords.fromJson(json).words,
  )
}

export function getAccountInfo(): Model<AccAccountInfo> {
  return brimloApiClient.getModel('/account/acc_info', (json) => AccAccountInfo.fromJson(json))
}

export function uploadUserInfo(doubleAssurance: boolean): Envelope {
  // The flag is sent as the number 1 or 0, not as true or false.
  return brimloApiClient.postResult('/proxy/mobile/upload_user_info/', {
    double_assurance: doubleAssurance ? 1 : 0,
  })
}

export function getUserVipInfo(): Model<UserVipInfo> {
  // A POST without fields of its own; this function says nothing about whose information is
  // wanted.
  return brimloApiClient.postModel('/proxy/mobile/get_user_vip_info/', (json) =>
    UserVipInfo.fromJson(json),
  )
}

export function getPurchaseVipInfo(): Model<PurchaseVipInfo> {
  return brimloApiClient.postModel('/proxy/get_deposit_type/', (json) =>
    PurchaseVipInfo.fromJson(json),
  )
}

export function translate(accId: Text, texts: readonly string[]): Model<readonly string[]> {
  // A form field holds one text, so the list is sent as a JSON string; an empty list becomes "[]"
  // and is still sent. The translations are matched to the texts by position alone, so callers
  // must keep the order they asked in.
  return brimloApiClient.postModel(
    '/proxy/mobile/get_translate_list/',
    (json) => Translations.fromJson(json).texts,
    { acc_id: mustNotBlank(accId), text_list: JSON.stringify(texts) },
  )
}

/** Files the feedback that the application gives by itself. `extra` adds fields or replaces them. */
export function feedbackPost(
  accId: Text,
  userId: Text,
  regionId: Text,
  sessionId: Text,
  extra: Readonly<Record<string, string>>,
): Envelope {
  // The spread has to stay last, so that extra wins. A replaced field keeps its place: with {
  // text: '日志', log: … } the text still comes before pro_type, and log is added at the end. Ids
  // that are unknown or blank are left out, so feedback can be filed without a session or a login.
  return brimloApiClient.postResult('/proxy/mobile/feedback/post/', {
    brimlo_id: mustNotBlank(userId),
    text: '客户端自动反馈',
    pro_type: '55657',
    acc_id: mustNotBlank(accId),
    region_id: mustNotBlank(regionId),
    session_id: mustNotBlank(sessionId),
    ...extra,
  })
}
