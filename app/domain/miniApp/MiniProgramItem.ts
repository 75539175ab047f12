import { strictFlag, strictInt, strictText } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'

/** A mini app in lists of the community; named by `miniAppId` or `userMiniProgramId`. */
export class MiniProgramItem extends record({
  desc: strictText('desc').writeNull(),
  haveNew: strictFlag('have_new').writeNull(),
  showAnimator: strictFlag('show_animator').writeNull(),
  name: strictText('name').writeNull(),
  miniAppId: strictInt('mini_app_id').writeNull(),
  userMiniProgramId: strictText('user_mini_program_id').writeNull(),
  iconImg: strictText('icon_img').writeNull(),
  /** A protocol message, run by a tap. */
  proto: strictText('proto').writeNull(),
  categoryId: strictInt('category_id').writeNull(),
  reportId: strictText('report_id').writeNull(),
}) {}
