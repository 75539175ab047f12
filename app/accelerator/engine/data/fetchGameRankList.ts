/*
 * Fetches the first 30 games straight from the community's host with requestBytes, without
 * brimloApiClient and therefore without the interceptors set up for it. The bytes are decoded to
 * text, read as JSON and checked for the status "ok" before the result becomes a record. Whatever
 * throws on the way ends up as the left side, so callers need no try.
 */
import { AccGameRankList } from '#app/accelerator/engine/records/AccGameRankList.ts'
import { type Either, left, right } from '#app/arch/Either.ts'
import { isJsonMap, readJson } from '#app/arch/records/readJson.ts'
import { requestBytes } from '#app/http/requestBytes.ts'
import { hosts } from '#app/platform/surroundings.ts'

/** The first games of the ranking. */
export async function fetchGameRankList(): Promise<Either<unknown, AccGameRankList>> {
  try {
    const { body } = await requestBytes({
      method: 'GET',
      url: `https://${hosts().community}/game/mobile/get_rank_list/?offset=0&limit=30`,
      connectTimeout: 10_000,
      receiveTimeout: 30_000,
    })
    const envelope = readJson(new TextDecoder().decode(body))
    // isJsonMap must come first, since JSON may also be a list, a bare value or null, which has no
    // status to read.
    if (!isJsonMap(envelope) || envelope.status !== 'ok') throw new Error('获取游戏列表失败')
    return right(AccGameRankList.fromJson(envelope.result))
  } catch (error) {
    return left(error)
  }
}
