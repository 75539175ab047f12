/*
 * Puts the policies before a user who is signing in and keeps the consent in a notifier that the
 * caller passes in. The promise carries no answer, so a caller has to read `agreed` again after
 * awaiting it.
 */
import type { ValueNotifier } from '#app/arch/ValueNotifier.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { concatPrivacyPolicies } from '#app/services/consent/concatPrivacyPolicies.tsx'
import { privacyPolicy, type UserPolicy, userPolicy } from '#app/services/consent/userPolicies.ts'
import { BrimloAlert } from '#app/ui/overlay/BrimloAlert.tsx'

/** Asks whoever signs in to agree, unless they ticked the box `agreed` already; ticks it for them. */
export async function showPrivacyPolicyDialogIfNotAccept(
  context: ViewContext,
  extraPolicies: readonly UserPolicy[],
  agreed: ValueNotifier<boolean>,
): Promise<void> {
  if (agreed.value) return
  const accepted = await BrimloAlert.show<boolean>('服务协议及隐私保护', {
    context,
    contentWidget: (
      <span style={{ color: 'var(--colorTextSecondary)' }}>
        为了更好地保障您的合法权益、请您阅读并同意以下协议{' '}
        {concatPrivacyPolicies([userPolicy(), privacyPolicy(), ...extraPolicies])}
      </span>
    ),
    cancelText: '不同意',
    confirmText: '同意',
    onConfirm: (close) => close(true),
    clickMaskDismiss: false,
    backDismiss: false,
    keepSingle: true,
    tag: 'privacy_policy',
  })
  // After an answer other than true the box stays unticked, and the next call asks again.
  if (accepted) agreed.value = true
}
