/*
 * Opens the installed games in a dark half sheet and waits for its end, refusing a call that comes
 * while the last one is still sliding in.
 */
import { HalfSheet } from '#app/accelerator/screens/localGames/HalfSheet.tsx'
import { LocalGamesAccScreen } from '#app/accelerator/screens/localGames/LocalGamesAccScreen.tsx'
import { openDarkSheet } from '#app/accelerator/screens/openDarkSheet.ts'
import type { Entry } from '#app/arch/stack/Entry.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'

let latest: Entry | undefined

/** Shows the installed games that can be accelerated. Ends when the sheet closes. */
export async function openLocalGamesAcc(context: ViewContext): Promise<void> {
  // No await stands between this check and the assignment, so two calls in a row can't both pass.
  if (latest?.phase.value === 'opening') {
    throw new Error('本地游戏加速页面正在打开中，请勿重复操作')
  }
  latest = openDarkSheet(
    context,
    <HalfSheet label="本地加速">
      <LocalGamesAccScreen />
    </HalfSheet>,
  )
  await latest.result
}
