/*
 * Describes a medal together with its levels, which Medal reads from `levels` as nested MedalLevel
 * records. No row has a default or is required, so users of either class must reckon with
 * undefined values.
 */
import { int, list, real, text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'

export class MedalLevel extends record({
  rankLevel: int('rank_level'),
  achievedPercent: int('achieved_percent'),
  achieved: int('achieved'),
  achievedDesc: text('achieved_desc'),
  name: text('name'),
  level: int('level'),
  highlightText: text('highlight_text'),
  exp: int('exp'),
  desc: text('desc'),
  img: text('img'),
  thumb: text('thumb'),
  awardDt: text('award_dt'),
  btnDesc: text('btn_desc'),
  btnProtocol: text('btn_protocol'),
}) {}

/**
 * `id` and `medalId` come from separate keys and neither fills in for the other. `achieved` and
 * `wear` are read as integers, not as flags.
 */
export class Medal extends record({
  color: text('color'),
  achieved: int('achieved'),
  wear: int('wear'),
  medalId: int('medal_id'),
  name: text('name'),
  description: text('description'),
  imgUrl: text('img_url'),
  id: real('id'),
  prot: text('prot'),
  isAuthMedal: real('is_auth_medal'),
  wearLevel: int('wear_level'),
  level: int('level'),
  levels: list('levels', () => MedalLevel),
  desc: text('desc'),
  exp: int('exp'),
  highlightText: text('highlight_text'),
  awardDt: text('award_dt'),
}) {}
