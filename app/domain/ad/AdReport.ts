import { jsonMap, list, text } from '#app/arch/records/fields.ts'
import type { JsonMap } from '#app/arch/records/readJson.ts'
import { record } from '#app/arch/records/record.ts'
import { notBlankStr } from '#app/arch/texts.ts'

/** What is reported when an advertisement is shown or clicked. */
export class AdReport extends record({
  src: text('src'),
  /** Addresses requested when it is shown. */
  adPm: list('ad_pm', text),
  adsId: text('ads_id'),
  adVersion: text('ad_version'),
  /** A protocol message, run when it is shown. */
  adPmPro: text('ad_pm_pro'),
  /** The same for a click. */
  adCmPro: text('ad_cm_pro'),
  adCm: list('ad_cm', text),
  ideaId: text('idea_id'),
  unitId: text('unit_id'),
  extra: jsonMap('extra'),
}) {
  /** Parameters that go with each report of it. */
  reportAddition(): JsonMap {
    const ids = {
      ad_version: this.adVersion,
      idea_id: this.ideaId,
      unit_id: this.unitId,
      ads_id: this.adsId,
    }
    const named = Object.entries(ids).filter(([, id]) => notBlankStr(id))
    return { ...Object.fromEntries(named), ...this.extra } as JsonMap
  }
}
