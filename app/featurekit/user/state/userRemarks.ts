import { readText } from '#app/arch/converters.ts'
import { unwrap } from '#app/arch/Either.ts'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { AsyncNotifier } from '#app/arch/providers/AsyncNotifier.ts'
import { Notifier } from '#app/arch/providers/Notifier.ts'
import { provider } from '#app/arch/providers/provider.ts'
import { text } from '#app/arch/records/fields.ts'
import { isJsonMap, type Json } from '#app/arch/records/readJson.ts'
import { mustNotBlank } from '#app/arch/texts.ts'
import { brimloApiClient } from '#app/http/clients.ts'
import { brimloUserInfoController } from '#app/services/auth/brimloUserInfoController.ts'

type Remarks = ReadonlyMap<string, string>

class UserRemarks extends AsyncNotifier<Remarks> {
  static override readonly keepAlive = true

  protected async build(): Promise<Remarks> {
    const owner = this.watch(brimloUserInfoController(), (user) => user?.userId)
    // Nobody sees what the user before them wrote, not even while their own are loading.
    this.state = { status: 'loading' }
    if (owner === undefined) return new Map()
    const remarks = unwrap(await brimloApiClient.getModel('/friend/remark/map', readRemarks))
    if (!remarks) throw new Error('The provider gave no remarks')
    return remarks
  }

  /** Changes a remark; a blank one removes it. Answers whether the provider agreed. */
  async updateUserRemark(remark: string, userId: string): Promise<boolean> {
    const owner = IBrimloAuthService.get.brimloId
    const change = { friend_id: userId, remark }
    const answer = await brimloApiClient.postResult('/friend/remark/edit', change)
    if (!answer.ok || answer.value.status !== 'ok') return false
    if (owner === IBrimloAuthService.get.brimloId) {
      this.update((remarks) => new Map(remarks).set(userId, remark))
    }
    return true
  }
}

/** The names that the signed-in user gave to others, by user id. */
export const userRemarks = provider('userRemarks', UserRemarks)

class UserRemark extends Notifier<string | undefined, { userId: string }> {
  protected build(): string | undefined {
    const all = this.container.notifier(userRemarks())
    // Later, because views ask while they draw.
    queueMicrotask(() => {
      if (all.state.status === 'error') void all.refresh()
    })
    return this.watch(userRemarks(), ({ value }) => mustNotBlank(value?.get(this.args.userId)))
  }
}

/**
 * The name that the signed-in user gave to another one, if any. When the remarks couldn't be
 * loaded, whoever asks next has it tried again.
 */
export const userRemark = provider('userRemark', UserRemark, { userId: text })

function readRemarks(result: Json): Remarks {
  const remarks = isJsonMap(result) ? result.remark_map : undefined
  const entries = isJsonMap(remarks) ? Object.entries(remarks) : []
  return new Map(entries.map(([userId, remark]) => [userId, readText(remark)]))
}
