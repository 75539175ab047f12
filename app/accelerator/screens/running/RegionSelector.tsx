/*
 * Shows the current region as a pill and, on a tap, lets the user pick another. A pick closes the
 * panel, is stored as the game's default and then restarts the service with the new id. Meanwhile
 * the pill already bears the new name; afterwards it follows the service's configuration again.
 */
import { useState } from 'react'
import type { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import { gameDefaultRegion } from '#app/accelerator/engine/state/gameDefaultRegion.ts'
import { VpnService } from '#app/accelerator/engine/vpn/VpnService.ts'
import type { SlidingPanel } from '#app/accelerator/screens/running/panels/SlidingPanel.ts'
import styles from '#app/accelerator/screens/running/RegionSelector.module.css'
import { placeholderString } from '#app/arch/converters.ts'
import { logger } from '#app/arch/logger.ts'
import { useValue } from '#app/arch/useValue.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { toastError } from '#app/http/toastError.ts'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { accIcons } from '#app/ui/icons/icons.ts'
import { BrimloInkWell } from '#app/ui/ink/BrimloInkWell.tsx'
import { useThrottle } from '#app/ui/ink/useThrottle.ts'
import { toast } from '#app/ui/overlay/toast.tsx'
import { showBrimloBottomSelector } from '#app/ui/sheet/showBrimloBottomSelector.tsx'

/** Names the region through which a game is accelerated, and moves the acceleration to another one. */
export function RegionSelector(props: {
  game: AccGameItem
  /** Counts until the engine has settled its own. */
  openedWith: string | undefined
  panel: SlidingPanel
}) {
  const { game, openedWith, panel } = props
  const { instance: service } = VpnService
  const context = useViewContext()
  const throttle = useThrottle()
  // Without a running game the pill is only marked hidden and stays mounted.
  const isRunning = useValue(service.game) !== undefined
  // The engine settles the region on its way up.
  useValue(service.progress)
  // The service's own region wins. The one from opening the screen fills in while there is no
  // configuration or it names no region.
  const regionId = service.config?.regionId ?? openedWith
  /** Its name, while the acceleration is on its way there. */
  const [next, setNext] = useState<string>()

  const regions = game.accInfo?.regionList ?? []
  const current = regions.find((region) => region.regionId === regionId)?.regionName
  // The target's name goes first during a move. With neither name, the placeholder shows.
  const name = placeholderString(next ?? current)

  const choose = async () => {
    // A region without an id is listed as a disabled “-”, since there is nothing to restart with.
    const options = regions.map((region) =>
      region.regionId === undefined
        ? { label: '-', value: '', enabled: false }
        : { label: placeholderString(region.regionName), value: region.regionId },
    )
    const settings = { defaultValue: regionId ?? '' }
    const option = await showBrimloBottomSelector(context, options, settings)
    // After a dismissal option is undefined, and the search may then hit a region that has no id.
    // The check of regionId on the next line stops that case as well as an empty id.
    const region = regions.find((each) => each.regionId === option?.value)
    if (region?.regionId) await moveTo(region.regionId, placeholderString(region.regionName))
  }

  const moveTo = async (id: string, regionName: string) => {
    panel.close()
    // Set before anything is awaited, so the pill answers at once.
    setNext(regionName)
    const endLoading = toast.loading()
    try {
      const stored = gameDefaultRegion({ appid: String(game.appid) })
      // Stored ahead of the progress check, so the choice remains the default even if the move
      // fails. A progress of 0 or 1 passes that check, while 0.4 throws.
      await context.container.notifier(stored).change(id, regionName)
      // The engine says nothing when it can't be moved now.
      if (!Number.isInteger(service.progress.value)) throw new Error('VPN正在启动')
      // The restart gets the function that ends the loading, and the finally block calls it too,
      // so it must bear being called twice.
      await service.restart(endLoading, id)
    } catch (error) {
      logger.e('The acceleration didn’t move to another region', error)
      toastError(error)
    } finally {
      endLoading()
      setNext(undefined)
    }
  }

  return (
    <BrimloInkWell
      className={styles.pill}
      data-hidden={!isRunning || undefined}
      onTap={() => throttle(choose)}
      aria-label={`加速区域：${name}`}
    >
      {name}
      <GlyphIcon icon={accIcons.dropMark} size={10} />
    </BrimloInkWell>
  )
}
