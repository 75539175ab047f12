import { Envelope } from '#sandbox/answers.ts'
import type { FeatureFactory } from '#sandbox/Feature.ts'
import { Refusal } from '#sandbox/Refusal.ts'
import type { SandboxRequest } from '#sandbox/SandboxRequest.ts'

/** How the JSON text of each value must look. */
type Form = Readonly<Record<string, RegExp>>

const time = /^"\d{10}"$/
const duration = /^("\d+"|null)$/

const eventLog: Form = {
  path: /^".+"$/,
  type: /^"[1-5]"$/,
  stay_duration: duration,
  total_stay_duration_ms: duration,
  addition: /^{/,
  time,
}
const searchEvent: Form = {
  action: /^"(view|click)"$/,
  report_id: /^"[\w+/]+=*"$/,
  time,
  index: /^\d+$/,
}

/** Takes what the application tracked, or refuses a whole batch for one event of another form. */
export const tracking: FeatureFactory = () => ({
  'POST /account/data_report/': (request) => take(request, 'events', eventLog),
  'POST /bbs/app/api/general/search/report': (request) => take(request, 'items', searchEvent),
})

function take(request: SandboxRequest, key: string, form: Form): Envelope {
  if (request.query.time_ === undefined) throw new Refusal('请求数据未加密')
  const { [key]: events } = request.json as Record<string, readonly Record<string, unknown>[]>
  const isTaken = events?.every((event) =>
    Object.entries(form).every(([name, value]) => value.test(JSON.stringify(event[name]))),
  )
  return isTaken ? new Envelope('ok') : new Envelope('failed', { msg: '上报数据格式错误' })
}
