import { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import { list, one, text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'

export class AccGameRankFiltersSortTypesItem extends record({
  /** Sent back as "sort_type" to have this order. */
  key: text('key'),
  desc: text('desc'),
}) {}

export class AccGameRankListFilters extends record({
  sortTypes: list('sort_types', () => AccGameRankFiltersSortTypesItem),
}) {}

/** One page of the game ranking, with the orders that it offers. */
export class AccGameRankList extends record({
  list: list('list', () => AccGameItem),
  filters: one('filters', () => AccGameRankListFilters),
}) {}
