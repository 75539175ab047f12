import type { ReactNode } from 'react'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { platform } from '#app/platform/platform.ts'
import { concatPrivacyPolicies } from '#app/services/consent/concatPrivacyPolicies.tsx'
import { privacyPolicy, userPolicy } from '#app/services/consent/userPolicies.ts'
import { BrimloAlert } from '#app/ui/overlay/BrimloAlert.tsx'

const terms = `    1.我们会遵循隐私政策收集、使用信息，但不会仅因为同意本隐私政策而采用强制捆绑的方式收集信息。
    2.摄像头、相册等权限均不会默认开启，只有经过明示授权才会在为实现功能或服务时使用，不会在功能或服务不需要时而通过您授权的权限收集信息。
    点击查看完整`

/**
 * Asks for the consent to the policies until the user gives it or ends the application. Answers
 * whether they gave it; they didn't when the page behind has gone.
 */
export async function showPrivacyPolicyConfirmDialog(context: ViewContext): Promise<boolean> {
  const ask = (contentWidget: ReactNode, confirmText: string, answer: boolean) =>
    BrimloAlert.show<boolean>('用户协议与隐私政策', {
      context,
      contentWidget,
      confirmText,
      onConfirm: (close) => close(answer),
      cancelText: '退出APP',
      onCancel(close) {
        void platform.lifecycle.exit()
        // For a phone that lets no application end itself.
        close(false)
      },
      clickMaskDismiss: false,
      backDismiss: false,
      keepSingle: true,
      tag: 'privacy_policy',
    })
  const askFirst = () =>
    ask([terms, concatPrivacyPolicies([userPolicy(), privacyPolicy()])], '同意', true)
  const explain = () =>
    ask(
      [
        '如您不同意',
        concatPrivacyPolicies([privacyPolicy()]),
        '，我们将无法为您提供Pindleapp的完整功能，您可以选择使用仅浏览模式或直接退出应用。',
      ],
      '去同意',
      false,
    )

  let agreed = await askFirst()
  while (agreed === false && (await explain()) === false) agreed = await askFirst()
  return agreed === true
}
