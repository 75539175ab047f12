import { BrimloKeyValues } from '#app/arch/BrimloKeyValues.ts'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { Notifier } from '#app/arch/providers/Notifier.ts'
import { provider } from '#app/arch/providers/provider.ts'
import { readJson } from '#app/arch/records/readJson.ts'
import { mustNotBlank } from '#app/arch/texts.ts'
import { BrimloUser } from '#app/domain/user/BrimloUser.ts'

/** The signed-in user, as they were last seen. Only the id is known right after a login. */
class BrimloUserInfoController extends Notifier<BrimloUser | undefined> {
  protected build(): BrimloUser | undefined {
    const { pkey, brimloUser } = BrimloKeyValues
    for (const { notifier } of [pkey, brimloUser]) {
      this.onDispose(notifier.listen(() => this.refresh()))
    }
    const { hasLoggedIn, brimloId } = IBrimloAuthService.get
    if (!hasLoggedIn) return undefined
    const stored = brimloUser.get()
    return stored === undefined
      ? new BrimloUser({ userId: brimloId, username: '', avatar: '', level: 0 })
      : BrimloUser.fromJson(readJson(stored))
  }

  /** Changes what is given. A name or avatar that is blank counts as not given. */
  updateUserInfo(changes: Partial<BrimloUser>): void {
    const user = this.state
    if (!user) return
    this.overrideUser(
      user.copyWith({
        username: mustNotBlank(changes.username) ?? user.username,
        avatar: mustNotBlank(changes.avatar) ?? user.avatar,
        signature: changes.signature ?? user.signature,
        isVerify: changes.isVerify ?? user.isVerify,
      }),
    )
  }

  overrideUser(user: BrimloUser): void {
    if (this.state) BrimloKeyValues.brimloUser.set(JSON.stringify(user))
  }
}

/** Who is signed in; nothing when nobody is: `useProvider(brimloUserInfoController())`. */
export const brimloUserInfoController = provider(
  'brimloUserInfoController',
  BrimloUserInfoController,
)
