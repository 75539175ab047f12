import { crashReportKey, crashReportProject } from '#app/platform/keys.ts'
import { PlainAnswer } from '#sandbox/answers.ts'
import type { FeatureFactory } from '#sandbox/Feature.ts'

/** Takes reports of crashes. */
export const monitor: FeatureFactory = () => ({
  [`POST /api/${crashReportProject}/store/`]: {
    open: true,
    handle({ headers, json }) {
      const isOurs = String(headers['x-sentry-auth']).endsWith(`sentry_key=${crashReportKey}`)
      if (!isOurs) return new PlainAnswer(401)
      const { event_id: id } = json as { event_id?: string }
      return id ? new PlainAnswer(200, JSON.stringify({ id })) : new PlainAnswer(400)
    },
  },
})
