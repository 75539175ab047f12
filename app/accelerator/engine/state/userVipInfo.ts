/*
 * Fetches the membership, with retries, and fails the build when the answer is empty, so a value
 * in the state is always a real membership. The user profile refreshes it whenever it fetches
 * itself.
 */
import { getUserVipInfo } from '#app/accelerator/engine/data/accRepository.ts'
import { retryRemote } from '#app/accelerator/engine/data/retryRemote.ts'
import type { UserVipInfo } from '#app/accelerator/engine/records/UserVipInfo.ts'
import { unwrap } from '#app/arch/Either.ts'
import { AsyncNotifier } from '#app/arch/providers/AsyncNotifier.ts'
import { provider } from '#app/arch/providers/provider.ts'

class VipInfo extends AsyncNotifier<UserVipInfo> {
  protected async build(): Promise<UserVipInfo> {
    const info = await retryRemote(async () => unwrap(await getUserVipInfo()))
    if (!info) throw new Error('无法获取用户VIP信息')
    return info
  }
}

/** The signed-in user's membership. */
export const userVipInfo = provider('userVipInfo', VipInfo)
