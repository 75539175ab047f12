import { UserVipInfo } from '#app/accelerator/engine/records/UserVipInfo.ts'
import { flag, int, one, text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'

/** The signed-in user as the accelerator knows them. */
export class AccUserProfile extends record({
  nickname: text('nickname'),
  avatar: text('avatar'),
  signature: text('signature'),
  vipInfo: one('vip_info', () => UserVipInfo),
  /** Whether the real name was verified. */
  isVerify: flag('is_verify').or(false),
}) {}

export class AccAccountInfo extends record({
  profile: one('profile', () => AccUserProfile),
  subCount: int('sub_count'),
  followCount: int('follow_count'),
}) {}
