import { BrimloKeyValues } from '#app/arch/BrimloKeyValues.ts'

/** Whether the user has accepted the privacy policy. Until then nothing about them is sent. */
export function privacyAccepted(): boolean {
  return BrimloKeyValues.privacyStatus.get() ?? false
}

/** Waits for the consent; answers at once when it was given. */
export async function ensurePrivacyPolicyAccepted(): Promise<void> {
  if (privacyAccepted()) return
  await new Promise<void>((resolve) => {
    const stop = BrimloKeyValues.privacyStatus.notifier.listen(() => {
      if (!privacyAccepted()) return
      stop()
      resolve()
    })
  })
}

export function agreePrivacyPolicy(): void {
  BrimloKeyValues.privacyStatus.set(true)
}
