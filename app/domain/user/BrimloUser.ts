import { one, strictFlag, strictInt, strictText, text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'

/** The frame around an avatar. */
export class AvatarDecoration extends record({
  srcType: text('src_type'),
  srcUrl: text('src_url'),
}) {}

/** The signed-in user, as the application stores it. */
export class BrimloUser extends record({
  userId: strictText('userId').must(),
  username: strictText('username').must(),
  avatar: strictText('avatar').must(),
  avatarDecoration: one('avatar_decoration', () => AvatarDecoration).writeNull(),
  level: strictInt('level').must(),
  signature: strictText('signature').writeNull(),
  /** Whether the real name has been verified. */
  isVerify: strictFlag('is_verify').writeNull(),
  ipLocation: strictText('ipLocation').writeNull(),
}) {}
