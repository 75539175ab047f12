/*
 * Exchanges a login code for an access token, then the token and the openid for a profile. Both
 * steps answer for the same fixed account, and the used codes are remembered for as long as this
 * feature instance lives.
 */
import { weChatAppId, weChatAppSecret } from '#app/platform/keys.ts'
import { PlainAnswer } from '#sandbox/answers.ts'
import type { FeatureFactory } from '#sandbox/Feature.ts'

const account = { openid: 'open-7Kq2mZ', unionid: 'union-7Kq2mZ' }

/** WeChat's API for logins: a code can be exchanged once. */
export const weChat: FeatureFactory = () => {
  const used = new Set<string>()
  return {
    'GET /sns/oauth2/access_token': {
      open: true,
      handle({ query: { appid, secret, code = '' } }) {
        const isOurs = appid === weChatAppId && secret === weChatAppSecret
        if (!isOurs || !code || used.has(code))
          return send({ errcode: 40029, errmsg: 'invalid code' })
        // Marked only after the checks, so an attempt with a wrong secret doesn't use up the code.
        used.add(code)
        return send({ ...account, access_token: `token-for-${code}`, expires_in: 7200 })
      },
    },
    'GET /sns/userinfo': {
      open: true,
      handle({ query: { access_token = '', openid } }) {
        // Tokens aren't stored; the prefix given out above is what identifies them.
        const isKnown = access_token.startsWith('token-for-') && openid === account.openid
        if (!isKnown) return send({ errcode: 40001, errmsg: 'invalid credential' })
        return send({ ...account, nickname: '夜航的猫', sex: 1, headimgurl: '' })
      },
    },
  }
}

/**
 * Refusals go out with status 200 too; callers tell them by `errcode`.
 */
function send(answer: object): PlainAnswer {
  return new PlainAnswer(200, JSON.stringify(answer), { 'content-type': 'text/plain' })
}
