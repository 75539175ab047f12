/*
 * Describes the two forms of the hardware card. The outer record reads each from its own key, and
 * since no row has a default or is required, either form and any value inside it may be undefined.
 */
import { one, text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'

export class HardwareCardUnbindConfig extends record({
  title: text('title'),
  description: text('description'),
  buttonText: text('button_text'),
  iconUrl: text('icon_url'),
  protocol: text('protocol'),
}) {}

export class HardwareCardBindConfig extends record({
  backgroundUrl: text('background_url'),
  description: text('description'),
  protocol: text('protocol'),
}) {}

/** The hardware card of a user's page, with and without hardware. */
export class HardwareCardConfig extends record({
  unbind: one('unbind', () => HardwareCardUnbindConfig),
  bind: one('bind', () => HardwareCardBindConfig),
}) {}
