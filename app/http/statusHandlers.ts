import { tryString } from '#app/arch/converters.ts'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { IBrimloRouteNavigator } from '#app/arch/IBrimloRouteNavigator.ts'
import { QztTokenProvider } from '#app/arch/QztTokenProvider.ts'
import { isJsonMap, type JsonMap } from '#app/arch/records/readJson.ts'
import { shareRun } from '#app/arch/shareRun.ts'
import { mustNotBlank } from '#app/arch/texts.ts'
import type { ApiStatusHandler } from '#app/http/settleStatus.ts'
import { BrimloAlert } from '#app/ui/overlay/BrimloAlert.tsx'
import { toast } from '#app/ui/overlay/toast.tsx'

/** What becomes of answers that are neither "ok" nor "failed". */
export const statusHandlers: readonly ApiStatusHandler[] = [
  { status: 'ignore', handle: async () => 'failed' },
  // Its message runs already.
  { status: 'protocol', handle: async () => 'aborted' },
  {
    status: 'relogin',
    async handle() {
      await signOut()
      return 'failed'
    },
  },
  { status: 'expired', handle: async () => 'failed' },
  {
    status: 'lack_token',
    async handle() {
      void QztTokenProvider.get.reset()
      return 'failed'
    },
  },
  {
    status: 'alert',
    async handle({ result }) {
      const confirmed = isJsonMap(result) && (await toast.ensureNoLoading(() => ask(result)))
      return confirmed ? { retry: { alert_retry: 1 } } : 'aborted'
    },
  },
]

/** Several requests hear at once that the login has ended. */
const signOut = shareRun(async () => {
  await IBrimloAuthService.get.logout({ needTriggerLogoutApi: false })
  await IBrimloRouteNavigator.get.navigate('/login')
})

/** Shows an alert with the texts that came with the answer; one without a text has no button. */
function ask(alert: JsonMap): Promise<boolean | undefined> {
  const text = (name: string) => mustNotBlank(tryString(alert[name]))
  const [confirmText, cancelText] = [text('confirm_btn'), text('cancel_btn')]
  return BrimloAlert.show<boolean>(tryString(alert.alert_title) ?? '提示', {
    contentWidget: text('alert_msg'),
    confirmText,
    cancelText,
    onConfirm: confirmText ? (close) => close(true) : undefined,
  })
}
