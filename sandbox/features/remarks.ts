import type { FeatureFactory } from '#sandbox/Feature.ts'

export const remarks: FeatureFactory = () => {
  const names = new Map([
    ['21840402', '阿泽（大学室友）'],
    ['21840517', '周三车队队长'],
  ])
  return {
    'GET /friend/remark/map': {
      login: true,
      handle: () => ({ remark_map: Object.fromEntries(names) }),
    },
    'POST /friend/remark/edit': {
      login: true,
      handle({ form: { friend_id = '', remark = '' } }) {
        if (remark.trim() === '') names.delete(friend_id)
        else names.set(friend_id, remark)
        return null
      },
    },
  }
}
