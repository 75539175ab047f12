import { int, json, strictInt, strictText } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'

/** What the push connection delivers; `type` says which record `data` is. */
export class BrimloPushMessage extends record({
  type: strictText('type').writeNull(),
  sequence: strictInt('sequence').writeNull(),
  /** Milliseconds since 1970. */
  timestamp: int('timestamp').or(0),
  data: json('data').writeNull(),
  msg: strictText('msg').writeNull(),
  status: strictText('status').writeNull(),
  id: strictInt('id').writeNull(),
  result: json('result').writeNull(),
}) {}
