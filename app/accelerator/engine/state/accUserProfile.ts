/*
 * Holds the signed-in user's accelerator profile together with the membership, and stores it as
 * one JSON file per user in the cache folder. A build answers from that file when it can be read
 * and fetches anew behind it; otherwise it waits for the fetch. Either way the outcome is passed
 * on to brimloUserInfoController, which is also where the build gets the user id it works for.
 */
import { getAccountInfo } from '#app/accelerator/engine/data/accRepository.ts'
import { retryRemote } from '#app/accelerator/engine/data/retryRemote.ts'
import { AccUserProfile } from '#app/accelerator/engine/records/AccAccountInfo.ts'
import type { UserVipInfo } from '#app/accelerator/engine/records/UserVipInfo.ts'
import { userVipInfo } from '#app/accelerator/engine/state/userVipInfo.ts'
import { placeholderString } from '#app/arch/converters.ts'
import { unwrap } from '#app/arch/Either.ts'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { logger } from '#app/arch/logger.ts'
import { type Async, AsyncNotifier } from '#app/arch/providers/AsyncNotifier.ts'
import { provider } from '#app/arch/providers/provider.ts'
import { readJson } from '#app/arch/records/readJson.ts'
import { BrimloUser } from '#app/domain/user/BrimloUser.ts'
import { platform } from '#app/platform/platform.ts'
import { brimloUserInfoController } from '#app/services/auth/brimloUserInfoController.ts'

class UserProfile extends AsyncNotifier<AccUserProfile> {
  static override readonly keepAlive = true
  /**
   * Outlives a single build, which is how the next one tells a change of user from a mere rebuild.
   * It is undefined while nobody is signed in, and refresh() fetches for it.
   */
  #userId: string | undefined

  protected async build(): Promise<AccUserProfile> {
    const former = this.#userId
    // Only the id is selected: updateUserInfo and overrideUser below write to this same
    // controller, but leave the id as it is.
    const userId = this.watch(brimloUserInfoController(), (user) => user?.userId)
    // Set before the first await, so a build that starts meanwhile already compares with this id.
    this.#userId = userId
    if (former !== undefined && former !== userId) {
      // The next user neither sees the former one's profile nor finds it on the phone.
      this.state = { status: 'loading' }
      await forgetProfile(former)
    }
    if (userId === undefined) throw new Error('未登录')

    const known = await readKnownProfile(userId)
    if (!known) return this.#fetch(userId)
    const { avatar, signature, nickname: username, isVerify } = known
    this.container
      .notifier(brimloUserInfoController())
      .updateUserInfo({ avatar, signature, username, isVerify })
    // Not awaited, so the stored profile is answered without waiting for the network.
    void this.#refreshBehind(userId)
    return known
  }

  /** Asks the provider again. When that fails it throws, and what is there stays. */
  override async refresh(): Promise<Async<AccUserProfile>> {
    if (this.state.value === undefined) {
      const state = await super.refresh()
      // An error state becomes a throw here, so that both branches fail alike.
      if (state.status === 'error') throw state.error
    } else {
      // The fetch is awaited before the assignment, so a rejection leaves this method without
      // having touched the state.
      this.state = { status: 'data', value: await this.#fetch(this.#userId) }
    }
    return this.state
  }

  async #refreshBehind(userId: string): Promise<void> {
    try {
      const profile = await this.#fetch(userId)
      this.update(() => profile)
    } catch (error) {
      // Nobody awaits this method, so its errors have to end here; the stored profile remains the
      // state.
      logger.e('The profile could not be brought up to date', error)
    }
  }

  async #fetch(userId: string | undefined): Promise<AccUserProfile> {
    // unwrap stands inside the retried function, so what it throws reaches retryRemote too.
    const account = await retryRemote(async () => unwrap(await getAccountInfo()))
    if (!account?.profile) throw new Error('Failed to fetch user profile')
    const profile = account.profile.copyWith({ vipInfo: await this.#fetchVipInfo() })
    // Asked after the remote calls, because the user may have changed while they were under way.
    // Nothing has been passed on or stored by then.
    if (IBrimloAuthService.get.brimloId !== userId) throw new Error('Somebody else has signed in')

    this.container.notifier(brimloUserInfoController()).overrideUser(
      new BrimloUser({
        userId,
        username: placeholderString(profile.nickname),
        avatar: placeholderString(profile.avatar),
        level: 0,
        signature: profile.signature,
        isVerify: profile.isVerify,
      }),
    )
    void keepProfile(userId, profile)
    return profile
  }

  /** The membership for whoever shows it, too. */
  async #fetchVipInfo(): Promise<UserVipInfo> {
    // If the membership isn't held yet there is nothing to refresh, and the next line waits for
    // it.
    await this.container.find(userVipInfo())?.refresh()
    return this.container.notifier(userVipInfo()).settled()
  }
}

/** What the accelerator knows of the signed-in user; soon after the start also what is new. */
export const accUserProfile = provider('accUserProfile', UserProfile)

/**
 * A missing file and an unreadable one both give undefined, which makes the build fetch instead of
 * failing.
 */
async function readKnownProfile(userId: string): Promise<AccUserProfile | undefined> {
  try {
    const path = await cachePath(userId)
    if (!(await platform.files.stat(path))) return undefined
    return AccUserProfile.fromJson(readJson(await platform.files.readText(path)))
  } catch (error) {
    logger.w('The stored profile could not be read', error)
    return undefined
  }
}

async function keepProfile(userId: string, profile: AccUserProfile): Promise<void> {
  try {
    await platform.files.writeText(await cachePath(userId), JSON.stringify(profile))
  } catch (error) {
    logger.e('The profile could not be stored', error)
  }
}

async function forgetProfile(userId: string): Promise<void> {
  try {
    await platform.files.remove(await cachePath(userId))
  } catch (error) {
    logger.e('The stored profile could not be removed', error)
  }
}

async function cachePath(userId: string): Promise<string> {
  const { cache } = await platform.files.folders()
  // encodeURIComponent keeps dots, so they are replaced separately and the id stays a single path
  // segment: 'a/b.c' becomes 'a%2Fb%2Ec', and '..' becomes '%2E%2E'.
  return `${cache}/acc_profiles/${encodeURIComponent(userId).replaceAll('.', '%2E')}`
}
