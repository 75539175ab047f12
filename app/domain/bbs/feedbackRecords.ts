import { int, json, jsonMap, list, one, text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'

/** Texts and limits of blocking posts by keywords. */
export class FeedbackKeywordBlockConfig extends record({
  inputHint: text('input_hint').or(''),
  manageText: text('manage_text').or(''),
  maxKeywordCount: int('max_keyword_count'),
  maxKeywordLength: int('max_keyword_length'),
  submitText: text('submit_text').or(''),
}) {}

/** What the sheet offers with which a user says that a post isn't for them. */
export class FeedbackConfig extends record({
  /** 1 hides the way to report the post. */
  disableReport: int('disable_report'),
  adReport: int('ad_report'),
  extra: jsonMap('extra'),
  keywordBlockConfig: one('keyword_block_config', () => FeedbackKeywordBlockConfig),
}) {}

export class FeedbackRadioGroupItem extends record({
  reason: json('reason'),
  text: text('text').or(''),
  eventId: json('event_id'),
}) {}

export class FeedbackRadioGroup extends record({
  text: text('text').or(''),
  desc: text('desc').or(''),
  /** "favour" asks for interests, "report" for reasons. */
  cate: text('cate').or(''),
  colCount: json('col_count'),
  options: list('options', () => FeedbackRadioGroupItem),
}) {}
