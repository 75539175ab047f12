import type { PhoneNumberAnswer } from '#app/platform/contract/channels.ts'
import { phoneNumberSdk } from '#app/platform/keys.ts'
import { platform } from '#app/platform/platform.ts'

const { 'com.fly.fvverify.methodChannel': channel } = platform
const patience = { timeout: 4 }

/** The carriers' check of the phone's own number, for a login with one tap. */
export const FvverifyPlugin = {
  async registerSDK(): Promise<void> {
    await channel.registerSDK(phoneNumberSdk)
  },

  /** Tells the kit that the user agreed to its use. */
  async submitPrivacyGrantResult(): Promise<void> {
    await channel.uploadPrivacyStatus({ status: true })
  },

  /** Whether there is a number to sign in with, and what to show of it. */
  preVerify(): Promise<PhoneNumberAnswer> {
    return read(channel.preVerify(patience))
  },

  /** What proves the number to the provider: "token", "opToken" and "operator". */
  verify(): Promise<PhoneNumberAnswer> {
    return read(channel.verify(patience))
  },
}

async function read(answer: Promise<PhoneNumberAnswer | null>): Promise<PhoneNumberAnswer> {
  return (await answer) ?? { ret: null, err: null }
}
