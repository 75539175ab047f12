import type { AccGameItemContent } from '#app/accelerator/engine/state/AccGameItemContent.ts'
import { gameDefaultRegion } from '#app/accelerator/engine/state/gameDefaultRegion.ts'
import { useProvider } from '#app/arch/providers/useProvider.ts'

/** A game with the region that the user chose for it last, wherever they did. */
export function useChosenRegion(content: AccGameItemContent): AccGameItemContent {
  const { appid } = content.value
  const region = useProvider(gameDefaultRegion({ appid }), ({ value }) => value)
  return { ...content, ...region }
}
