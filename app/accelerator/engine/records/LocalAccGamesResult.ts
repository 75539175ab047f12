import { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import { int, list } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'

/** What of the installed applications can be accelerated. */
export class LocalAccGamesResult extends record({
  list: list('list', () => AccGameItem),
  accGameNum: int('acc_game_num'),
  localGameNum: int('local_game_num'),
}) {}
