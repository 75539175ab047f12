import { createApiUrl } from '#app/arch/BrimloApi.ts'

/** Something that users agree to, with the page that tells it. */
export interface UserPolicy {
  readonly title: string
  readonly url: string
}

export function userPolicy(): UserPolicy {
  return own('用户协议', { type: '1' })
}

export function privacyPolicy(): UserPolicy {
  return own('隐私政策', { type: '2' })
}

/** Both in one page. */
export function serviceAndPrivacyPolicy(): UserPolicy {
  return own('Pindle加速器服务及隐私政策')
}

function own(title: string, parameters?: Readonly<Record<string, string>>): UserPolicy {
  return { title, url: createApiUrl('/account/privacy_introduce/', parameters).href }
}
