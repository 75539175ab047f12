import { tryInt } from '#app/arch/converters.ts'
import type { Kind } from '#app/arch/records/Field.ts'

/** How the signed-in user and another one follow each other, as buttons and rows say it. */
export const followStatuses = {
  follow: { status: 0, label: '关注', relationLabel: '' },
  hasFollow: { status: 1, label: '已关注', relationLabel: '你的关注' },
  followBack: { status: 2, label: '回关', relationLabel: '你的粉丝' },
  mutual: { status: 3, label: '互相关注', relationLabel: '互相关注' },
} as const

export type FollowStatus = keyof typeof followStatuses

const members = Object.keys(followStatuses) as FollowStatus[]

/** Servers send the number; records that were stored hold the name. */
export function followStatusFrom(value: unknown): FollowStatus {
  const status = tryInt(value)
  return (
    members.find((member) => member === value || followStatuses[member].status === status) ??
    'follow'
  )
}

/** For rows of records: `custom('follow_status', followStatus)`. */
export const followStatus: Kind<FollowStatus> = {
  read: followStatusFrom,
  write: (member) => followStatuses[member].status,
}
