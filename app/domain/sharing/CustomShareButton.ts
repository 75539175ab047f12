import { strictText } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'

/** A button that the server adds to a share sheet. */
export class CustomShareButton extends record({
  title: strictText('title').writeNull(),
  protocol: strictText('protocol').writeNull(),
  icon: strictText('icon').writeNull(),
}) {}
