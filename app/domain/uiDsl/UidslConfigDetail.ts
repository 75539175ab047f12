import { flag, text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'

/** A stored description of a view, as the server hands it out. */
export class UidslConfigDetail extends record({
  /** JSON, with names of parameters in it. */
  uidslConfig: text('uidsl_config'),
  /** Whether it may be kept. */
  uidslCache: flag('uidsl_cache'),
  uidslId: text('uidsl_id'),
}) {}
