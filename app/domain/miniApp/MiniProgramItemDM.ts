/*
 * Reads a mini app from JSON into a record and writes it back, with its gradient as a nested
 * record of its own. The strict fields refuse a value of the wrong kind instead of converting it,
 * so one bad entry fails the whole read: `more_image` with `["a", 1]` throws.
 */
import {
  list,
  one,
  strictFlag,
  strictInt,
  strictNumber,
  strictText,
} from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'

/**
 * A part that was not sent is written back as null, so the written object keeps all three keys.
 */
export class GradientColorDM extends record({
  startColor: strictText('start_color').writeNull(),
  endColor: strictText('end_color').writeNull(),
  direction: strictText('direction').writeNull(),
}) {}

/** A mini app in search results and on cards of game accounts. */
export class MiniProgramItemDM extends record({
  special: strictInt('special').or(0),
  name: strictText('name').writeNull(),
  desc: strictText('desc').writeNull(),
  isShowDesc: strictFlag('is_show_desc').writeNull(),
  miniAppId: strictNumber('mini_app_id').writeNull(),
  userMiniProgramId: strictText('user_mini_program_id').writeNull(),
  proto: strictText('proto').writeNull(),
  iconImg: strictText('icon_img').writeNull(),
  bgImg: strictText('bg_img').writeNull(),
  gradientColor: one('gradient_color', () => GradientColorDM).writeNull(),
  follow: strictFlag('follow').writeNull(),
  searched: strictFlag('searched').writeNull(),
  couldEdit: strictFlag('could_edit').writeNull(),
  haveNew: strictFlag('have_new').writeNull(),
  showAnimator: strictFlag('show_animator').writeNull(),
  intranetOnly: strictText('intranet_only').writeNull(),
  categoryId: strictInt('category_id').writeNull(),
  isMore: strictFlag('is_more').writeNull(),
  moreImage: list('more_image', strictText).writeNull(),
}) {}
