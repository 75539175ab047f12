import { choice, list, strictText } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'

/** An entry of the developers' server of canned answers: one of them, or a folder. */
export class SpecialMockResultItem extends record({
  type: choice('type', { item: 'item', folder: 'folder' }).must().mustRead(),
  name: strictText('name').must(),
  /** Addresses that it answers, with the parameters that a request must have. */
  mockList: list('mock_list', strictText).writeNull(),
  list: list('list', () => SpecialMockResultItem).writeNull(),
}) {}
