import { showPreventKilledDialogIfNeeded } from '#app/accelerator/engine/guide/showPreventKilledDialogIfNeeded.tsx'
import type { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import type { DomainAndRouteResult } from '#app/accelerator/engine/records/DomainAndRouteResult.ts'
import { AndroidTranslationBallManager } from '#app/accelerator/engine/translation/AndroidTranslationBallManager.ts'
import { VpnService } from '#app/accelerator/engine/vpn/VpnService.ts'
import { closeRunningScreen } from '#app/accelerator/screens/running/runningScreen.ts'
import { afterFrame } from '#app/arch/afterFrame.ts'
import { logger } from '#app/arch/logger.ts'
import type { Entry } from '#app/arch/stack/Entry.ts'
import { toast } from '#app/ui/overlay/toast.tsx'

export interface NewAcceleration {
  readonly routes: DomainAndRouteResult
  readonly game: AccGameItem
  readonly regionId: string | undefined
  readonly schemeToOpen: string | undefined
}

/**
 * Ties the running screen to the acceleration: starts the one that it was opened for, if any, and
 * closes with whichever runs. Closing the screen stops nothing.
 */
export function followAcceleration(screen: Entry, begun: NewAcceleration | undefined): void {
  const service = VpnService.instance
  let mayWarn = begun !== undefined
  const unlisten = service.events.listen((event) => {
    if (event === 'VpnServiceExit') closeRunningScreen(screen)
    if (event === 'VpnServiceEstablished' && mayWarn) {
      // Once: a change of region comes by here again.
      mayWarn = false
      void offerGuide(screen)
    }
  })
  void screen.result.then(unlisten)
  if (begun) void start(begun)
}

async function offerGuide(screen: Entry): Promise<void> {
  // The translation ball asks for its permissions just now. One question at a time.
  await afterFrame()
  await AndroidTranslationBallManager.started
  await showPreventKilledDialogIfNeeded(screen.context)
}

async function start({ routes, game, regionId, schemeToOpen }: NewAcceleration): Promise<void> {
  try {
    await VpnService.instance.start(routes, game, regionId, schemeToOpen)
  } catch (error) {
    logger.e('The acceleration didn’t start', error)
    void toast.warning(textForUser(error))
  }
}

/** The engine's own refusals are in Chinese; what it stumbled over says nothing to a player. */
function textForUser(error: unknown): string {
  const isOwn =
    error instanceof Error && error.name === 'Error' && /\p{Script=Han}/u.test(error.message)
  return isOwn ? error.message : '启动失败'
}
