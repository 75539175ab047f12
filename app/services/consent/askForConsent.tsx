import { agreePrivacyPolicy } from '#app/arch/privacy.ts'
import type { EntryStack } from '#app/arch/stack/EntryStack.ts'
import { showPrivacyPolicyConfirmDialog } from '#app/services/consent/showPrivacyPolicyConfirmDialog.tsx'
import { BrimloScaffold } from '#app/ui/scaffold/BrimloScaffold.tsx'

/** Asks for the consent to the policies on an empty page: nothing else may be there before. */
export async function askForConsent(stack: EntryStack): Promise<void> {
  const { context } = stack.push({
    view: <BrimloScaffold />,
    opaque: true,
    transition: 'none',
    duration: 0,
  })
  if (await showPrivacyPolicyConfirmDialog(context)) agreePrivacyPolicy()
}
