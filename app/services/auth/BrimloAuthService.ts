/*
 * Keeps the user's id and key in stored values and tells the native side about each change of
 * user. The object holds no state of its own: the getters read the stored values each time.
 * `login` binds the device, stores the values and then announces the event. `logout` reports and
 * calls the server while the key is still stored, and only then clears up.
 */
import { AppEvent, triggerAppEvent } from '#app/arch/AppEvent.ts'
import { BrimloKeyValues } from '#app/arch/BrimloKeyValues.ts'
import { androidResetDeviceIdAndBrimloId, getDeviceUniqueId } from '#app/arch/deviceIdentity.ts'
import type { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { ITrackerService } from '#app/arch/ITrackerService.ts'
import { KeyValueStorage } from '#app/arch/KeyValueStorage.ts'
import { KeyValueStorageMigrator } from '#app/arch/KeyValueStorageMigrator.ts'
import { logger } from '#app/arch/logger.ts'
import { mustNotBlank, notBlankStr } from '#app/arch/texts.ts'
import * as authRepository from '#app/http/authRepository.ts'
import { clearCookies } from '#app/http/cookies.ts'

/** Signs users in and out. A login outlives the process. */
export class BrimloAuthService implements IBrimloAuthService {
  constructor() {
    KeyValueStorageMigrator.migrateUser(this.brimloId)
  }

  get brimloId(): string {
    // '-1' stands for nobody; a blank id counts as none.
    return mustNotBlank(BrimloKeyValues.brimloId.get()) ?? '-1'
  }

  get pkey(): string | undefined {
    return BrimloKeyValues.pkey.get()
  }

  get hasLoggedIn(): boolean {
    return this.brimloId !== '-1' && notBlankStr(this.pkey)
  }

  async login(userId: string, pkey: string): Promise<void> {
    // The one step that can fail comes first, so that nobody is half signed in.
    await bindDevice(userId)
    BrimloKeyValues.brimloId.set(userId)
    // The stored record belongs to whoever was signed in before, and would otherwise be shown for
    // the new user.
    BrimloKeyValues.brimloUser.remove()
    BrimloKeyValues.pkey.set(pkey)
    KeyValueStorageMigrator.migrateUser(userId)
    await triggerAppEvent(AppEvent.loggedIn)
  }

  async logout({ needTriggerLogoutApi = true } = {}): Promise<void> {
    // A failed report is logged and doesn't keep the user from signing out.
    await ITrackerService.get.report().catch((error: unknown) => {
      logger.e('What was tracked was not reported before the logout', error)
    })
    if (needTriggerLogoutApi && this.hasLoggedIn) await authRepository.logout()

    const { brimloId, brimloUser, pkey } = BrimloKeyValues
    for (const entry of [brimloId, brimloUser, pkey]) entry.remove()
    const steps = [KeyValueStorage.get.flush(), bindDevice('-1'), clearCookies()]
    // Waits for all three steps even if one fails, so the event comes after the clearing.
    await Promise.allSettled(steps)
    void triggerAppEvent(AppEvent.loggedOut)
    // The steps are settled by now; this only passes a failure on to the caller.
    await Promise.all(steps)
  }
}

/** Tells the phone's native side who uses it. */
async function bindDevice(userId: string): Promise<void> {
  await androidResetDeviceIdAndBrimloId(await getDeviceUniqueId(userId), userId)
}
