/*
 * Reads a recommended user together with both relations to the signed-in one: the friend request
 * and the following.
 */
import { choiceKind, custom, int, one, text } from '#app/arch/records/fields.ts'
import { FormatException } from '#app/arch/records/readJson.ts'
import { record } from '#app/arch/records/record.ts'
import { AvatarDecoration } from '#app/domain/user/BrimloUser.ts'
import { followStatus } from '#app/domain/user/FollowStatus.ts'

/**
 * The numbers are what is sent, not an order of progress: 2 is still waiting, 1 is already a
 * friend.
 */
const friendRequestState = choiceKind({ none: 0, waitingForRes: 2, friend: 1 })

/** A user whom the message center recommends as a friend. */
export class RecommendFriendDTO extends record({
  userId: text('user_id'),
  avatar: text('avatar'),
  nickname: text('nickname'),
  level: int('level'),
  message: text('message'),
  avatarDecoration: one('avatar_decoration', () => AvatarDecoration),
  friendState: custom('friend_state', {
    ...friendRequestState,
    // Replaces only the reading and keeps the rest of the kind. A text such as "1" is refused
    // before the choices are consulted.
    read(value) {
      if (typeof value !== 'number') throw new FormatException('"friend_state" is no number')
      return friendRequestState.read(value)
    },
  })
    .or('none')
    .unreadable('none'),
  followState: custom('follow_state', followStatus).or('follow'),
}) {}
