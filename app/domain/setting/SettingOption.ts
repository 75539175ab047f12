import { flag, int, text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'

/** One option of a privacy setting. */
export class SettingOption extends record({
  key: text('key'),
  name: text('name'),
  /** Whether it is the chosen one. */
  value: flag('value'),
  /** Sent with `key` to choose it. */
  setValue: int('set_value'),
}) {}
