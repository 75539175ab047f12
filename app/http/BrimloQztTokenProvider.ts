/*
 * Obtains the device token and keeps it in `BrimloKeyValues`. A caller gets the stored token or,
 * without one, waits for `reset`, which starts the device check, asks for an id and has the
 * provider exchange it where it can't serve as the token. Nothing is read, asked or stored before
 * privacy is accepted. Failures end as `undefined`, not as exceptions.
 */
import { BrimloKeyValues } from '#app/arch/BrimloKeyValues.ts'
import { tryString } from '#app/arch/converters.ts'
import { logger } from '#app/arch/logger.ts'
import { privacyAccepted } from '#app/arch/privacy.ts'
import type { QztTokenProvider } from '#app/arch/QztTokenProvider.ts'
import { isJsonMap } from '#app/arch/records/readJson.ts'
import { remember } from '#app/arch/remember.ts'
import { shareRun } from '#app/arch/shareRun.ts'
import { mustNotBlank, notBlankStr } from '#app/arch/texts.ts'
import { wait } from '#app/arch/wait.ts'
import { reobtainQztToken } from '#app/http/authRepository.ts'
import { fraudSdk } from '#app/platform/keys.ts'
import { platform } from '#app/platform/platform.ts'

/** Asks the maker's device check for the token. */
export class BrimloQztTokenProvider implements QztTokenProvider {
  readonly #start = remember(startDeviceCheck)

  get cachedQztToken(): string | undefined {
    return privacyAccepted() ? mustNotBlank(BrimloKeyValues.qztToken.get()) : undefined
  }

  async getQztToken(): Promise<string | undefined> {
    return this.cachedQztToken ?? this.reset()
  }

  /**
   * Calls that come during a run share it. A new token replaces the stored one; a run without a
   * token leaves it in place, so `getQztToken` can still answer the last good one.
   */
  readonly reset = shareRun(async () => {
    if (!privacyAccepted()) return undefined
    try {
      await this.#start()
      const id = (await platform.sm_fraud.getDeviceId()) ?? ''
      // An id of 1 to 999 characters is the token itself; a blank or longer one goes to the
      // provider.
      const token = notBlankStr(id) && id.length < 1000 ? id : await exchange(id)
      if (token) BrimloKeyValues.qztToken.set(token)
      return token
    } catch (error) {
      logger.e('The device check gave no token', error)
      return undefined
    }
  })
}

async function startDeviceCheck(): Promise<true> {
  // A falsy answer is tried again each second, without a limit; an exception leaves the loop and
  // ends in the `catch` of `reset`.
  while (!(await platform.sm_fraud.create(fraudSdk))) {
    logger.e('SmFraud.create failed, retrying...')
    await wait(1000)
  }
  return true
}

/** Without its own service in reach, the device check gives raw findings that the provider reads. */
async function exchange(findings: string): Promise<string | undefined> {
  const answer = await reobtainQztToken(findings)
  // `ok` alone only says that an envelope came; its status may still be a refusal.
  if (!answer.ok || answer.value.status !== 'ok') return undefined
  const { result } = answer.value
  return isJsonMap(result) ? mustNotBlank(tryString(result.brimlo_token)) : undefined
}
