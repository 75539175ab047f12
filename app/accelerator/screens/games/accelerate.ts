import type { AccGameItemContent } from '#app/accelerator/engine/state/AccGameItemContent.ts'
import {
  type DefaultRegion,
  gameDefaultRegion,
} from '#app/accelerator/engine/state/gameDefaultRegion.ts'
import { logger } from '#app/arch/logger.ts'
import { mustNotBlank, notBlankStr } from '#app/arch/texts.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { toastError } from '#app/http/toastError.ts'

/** Accelerates a game in its region, or shows how it goes when it is accelerated already. */
export async function accelerate(context: ViewContext, content: AccGameItemContent): Promise<void> {
  try {
    await open(context, content)
  } catch (error) {
    tell(error)
  }
}

/** Accelerates a game in another region, which the user chooses and which counts from then on. */
export async function accelerateElsewhere(
  context: ViewContext,
  content: AccGameItemContent,
): Promise<void> {
  try {
    const region = await chooseRegion(context, content)
    if (!region) return
    const stored = context.container.notifier(gameDefaultRegion({ appid: content.value.appid }))
    await stored.change(region.regionId, region.regionName)
    await open(context, { ...content, ...region })
  } catch (error) {
    tell(error)
  }
}

async function open(context: ViewContext, content: AccGameItemContent): Promise<void> {
  const { openAccRunningScreen } = await import(
    '#app/accelerator/screens/running/openAccRunningScreen.ts'
  )
  await openAccRunningScreen(context, {
    game: content.value,
    // A game that names no regions has a blank one; its default region applies then.
    regionId: mustNotBlank(content.regionId),
  })
}

async function chooseRegion(
  context: ViewContext,
  { value: game, regionId }: AccGameItemContent,
): Promise<DefaultRegion | undefined> {
  const regions = (game.accInfo?.regionList ?? []).flatMap(({ regionId, regionName }) =>
    notBlankStr(regionId) && notBlankStr(regionName) ? { regionId, regionName } : [],
  )
  if (regions.length === 0) throw new Error('暂无可选加速区域')
  const { showBrimloBottomSelector } = await import('#app/ui/sheet/showBrimloBottomSelector.tsx')
  const options = regions.map((region) => ({ label: region.regionName, value: region.regionId }))
  const chosen = await showBrimloBottomSelector(context, options, { defaultValue: regionId })
  return chosen && regions.find((region) => region.regionId === chosen.value)
}

function tell(error: unknown): void {
  logger.e('A game was not accelerated', error)
  toastError(error)
}
