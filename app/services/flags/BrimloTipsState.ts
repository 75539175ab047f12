import { AppEvent } from '#app/arch/AppEvent.ts'
import { logger } from '#app/arch/logger.ts'
import type { JsonMap } from '#app/arch/records/readJson.ts'
import { shareRun } from '#app/arch/shareRun.ts'
import { type ValueListenable, ValueNotifier } from '#app/arch/ValueNotifier.ts'
import { TipsState } from '#app/domain/flags/TipsState.ts'
import { brimloApiClient } from '#app/http/clients.ts'

const state = new ValueNotifier<TipsState | undefined>(undefined)
let switches: JsonMap = {}

/**
 * The provider's switches and small settings, as last fetched: after the consent, after every login
 * and at the first need. A failure leaves the former ones.
 */
export const BrimloTipsState = {
  /** Nothing until the first good answer. Changes with each one, and `switches` with it. */
  state: state as ValueListenable<TipsState | undefined>,

  /** Everything that came, what `TipsState` doesn't name among it. */
  get switches(): JsonMap {
    return switches
  },

  /** Waits for the first good answer; fails when none is to be had. */
  async getState(): Promise<TipsState> {
    if (!state.value) await BrimloTipsState.refresh()
    if (!state.value) throw new Error('The provider’s settings could not be fetched')
    return state.value
  },

  refresh: shareRun(async () => {
    const answer = await brimloApiClient.getModel('/account/tips_state/', (json) => ({
      record: TipsState.fromJson(json),
      json: json as JsonMap,
    }))
    if (answer.ok && answer.value) {
      switches = answer.value.json
      state.value = answer.value.record
      logger.t(`Switches: ${JSON.stringify(switches)}`)
      if (state.value.uploadLog) void uploadLogs()
    } else {
      logger.e('The provider’s settings were not fetched', answer.ok ? undefined : answer.error)
    }
  }),

  async onAppEvent(event: AppEvent): Promise<void> {
    if (event === AppEvent.loggedIn || event === AppEvent.privacyAgreedAtStartup) {
      await BrimloTipsState.refresh()
    }
  },
}

async function uploadLogs(): Promise<void> {
  const { reportLogs } = await import('#app/services/logs/reportLogs.ts')
  await reportLogs()
}
