/*
 * The user's membership as the profile carries it: whether it runs, days left and badge.
 */
import { flag, int, text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'

export class UserVipInfo extends record({
  isVip: flag('is_vip'),
  leftDays: int('left_days'),
  description: text('desc'),
  /** The badge. */
  vipImageUrl: text('vip_img_url'),
}) {}
