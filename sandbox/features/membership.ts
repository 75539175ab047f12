import { games } from '#sandbox/content/games.ts'
import type { FeatureFactory } from '#sandbox/Feature.ts'

/** What the accelerator knows of its users, and what it sells them. */
export const membership: FeatureFactory = ({ hosts }) => {
  const vipInfo = {
    is_vip: true,
    left_days: 23,
    desc: '会员有效期剩余 23 天',
    vip_img_url: `https://${hosts.pictures}/badge/vip.svg`,
  }
  const portrait = games.find(({ art }) => art === 'deer')
  return {
    'GET /account/acc_info': {
      login: true,
      handle: () => ({
        profile: {
          nickname: '林间有鹿',
          avatar: `https://${hosts.pictures}/game/icon/${portrait?.id}.png`,
          signature: '周末开黑，缺一个辅助',
          vip_info: vipInfo,
          is_verify: 1,
        },
        sub_count: 36,
        follow_count: 128,
      }),
    },

    'POST /proxy/mobile/get_user_vip_info/': { login: true, handle: () => vipInfo },

    'POST /proxy/get_deposit_type/': () => ({
      buy_desc: '暂未开放购买',
      mobile_vip_type: 1,
      mobile_vip_desc: '一次开通，全部手游不限时加速',
      proto: '会员为虚拟商品，开通后立即生效，不支持退款。到期前续费，剩余天数自动累加。',
      show_buy_button: true,
      deposits: [
        deposit('acc_mobile_30', '月卡', 30, 18, 30),
        { ...deposit('acc_mobile_90', '季卡', 90, 45, 90), isChecked: true },
        deposit('acc_mobile_365', '年卡', 365, 148, 360),
      ],
    }),
  }
}

/** Prices are in yuan. */
function deposit(type: string, name: string, days: number, current: number, original: number) {
  return {
    type,
    type_name_cn: name,
    mobile_name_cn: `手游加速${name}`,
    days,
    current,
    original,
  }
}
