/*
 * Runs the WeChat login in three steps: the user's consent gives a code, the code is exchanged for
 * an access token, and the token fetches the profile. The login can't do without the first two, so
 * their failure is thrown. The profile is extra: if it fails, that is logged and name and avatar
 * stay null.
 */
import { unwrap } from '#app/arch/Either.ts'
import { logger } from '#app/arch/logger.ts'
import { isJsonMap, type Json, type JsonMap } from '#app/arch/records/readJson.ts'
import { rawApiClient } from '#app/http/clients.ts'
import { weChatAppId, weChatAppSecret } from '#app/platform/keys.ts'
import { closeHandle, openHandle, platform } from '#app/platform/platform.ts'
import { hosts } from '#app/platform/surroundings.ts'
import { requireWeChat } from '#app/services/sharing/requireWeChat.ts'

/** The user turned back from a login, and needs no word about it. */
export class AbortLoginException extends Error {}

const cancelled = -2
const failure = '微信登录失败'

/** Lets the user sign in at WeChat. Answers what the provider's login wants to know of them. */
export async function askWeChatAccount(): Promise<JsonMap> {
  await requireWeChat('请先安装微信')
  const code = await authorize()
  const token = await ask('oauth2/access_token', {
    appid: weChatAppId,
    secret: weChatAppSecret,
    code,
    grant_type: 'authorization_code',
  })
  const { openid, access_token, unionid = null } = token
  // `ask` turns a body that is no JSON object into an empty map, so such an answer ends here too.
  if (!openid || !access_token) throw new Error(failure)
  const profile = await ask('userinfo', { access_token, openid }).catch(
    (error: unknown): JsonMap => {
      logger.e('WeChat told nothing about the user', error)
      return {}
    },
  )
  return {
    open_id: openid,
    access_token,
    avatar: profile.headimgurl ?? null,
    name: profile.nickname ?? null,
    gender: profile.sex === 1 ? 'female' : 'male',
    wechat_id: unionid,
  }
}

/** Answers the code that stands for the user's consent. */
async function authorize(): Promise<string> {
  // Replaced at once, because a promise runs its executor immediately; `openHandle` below already
  // gets the resolving function.
  let authorized = (_errorCode: number, _code: string | null) => {}
  const answer = new Promise<readonly [errorCode: number, code: string | null]>((resolve) => {
    authorized = (...response) => resolve(response)
  })
  const responses = openHandle({ authorized, paid() {} })
  try {
    // Listening starts before the request, so that an early answer isn't missed.
    await platform.wechat.listen(responses)
    const request = { scopes: ['snsapi_userinfo'], state: 'auth' }
    // If the request wasn't taken, there is no point in waiting for `answer`.
    if (!(await platform.wechat.authorize(request))) throw new Error(failure)
    const [errorCode, code] = await answer
    // Checked before the code: a cancelled login may bring none and would otherwise count as a
    // failure.
    if (errorCode === cancelled) throw new AbortLoginException('用户取消了登录')
    if (!code) throw new Error(failure)
    return code
  } finally {
    // Runs after success, cancelling and failure alike, so no handle stays open.
    closeHandle(responses)
  }
}

async function ask(
  path: string,
  queryParameters: Readonly<Record<string, Json>>,
): Promise<JsonMap> {
  const url = `https://${hosts().weChat}/sns/${path}`
  const { data } = unwrap(await rawApiClient.requestResponse('GET', url, { queryParameters }))
  return isJsonMap(data) ? data : {}
}
