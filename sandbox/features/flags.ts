import type { FeatureFactory } from '#sandbox/Feature.ts'

export const flags: FeatureFactory = () => ({
  'GET /account/tips_state/': () => ({
    show_game_purchase: 1,
    show_multidimension_score: 1,
    show_msg_default_rec: 1,
    video_optimization_v3: 1,
    eventlog104: { app_stay_duration_report_period_second: 60 },
    popup_config: { popup_cool_down_seconds: 3600, popup_use_new_style: 1 },
    pwd_rule: { min: 8, max: 20, rule: '密码为 8 到 20 位，需同时包含字母和数字' },
    enable_new_feedback: 1,
    enable_display_wish_list: 1,
  }),
})
