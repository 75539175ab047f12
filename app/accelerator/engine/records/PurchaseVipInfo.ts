import { flag, int, list, text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'

/** A membership that can be bought. Prices are in whole yuan. */
export class VipSeposit extends record({
  current: int('current'),
  days: int('days'),
  mobileNameCn: text('mobile_name_cn'),
  /** The price before the discount. */
  original: int('original'),
  /** The order's product id. */
  type: text('type'),
  typeNameCn: text('type_name_cn'),
  /** Chosen at first. */
  isChecked: flag('isChecked').or(false),
}) {}

/** What the purchase sheet offers. */
export class PurchaseVipInfo extends record({
  /** On the button. */
  buyDesc: text('buy_desc'),
  mobileVipType: int('mobile_vip_type'),
  mobileVipDesc: text('mobile_vip_desc'),
  /** The agreement under the options. */
  proto: text('proto'),
  showBuyButton: flag('show_buy_button'),
  deposits: list('deposits', () => VipSeposit),
}) {}
