import { createElement } from 'react'
import type { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import { fetchDomainAndRoute } from '#app/accelerator/engine/vpn/fetchAccelerated.ts'
import { ensureCanStart } from '#app/accelerator/engine/vpn/launchGame.ts'
import { VpnService } from '#app/accelerator/engine/vpn/VpnService.ts'
import { openDarkSheet } from '#app/accelerator/screens/openDarkSheet.ts'
import {
  followAcceleration,
  type NewAcceleration,
} from '#app/accelerator/screens/running/followAcceleration.ts'
import {
  findRunningScreen,
  runningScreenName,
} from '#app/accelerator/screens/running/runningScreen.ts'
import { placeholderString } from '#app/arch/converters.ts'
import { navigatorKey } from '#app/arch/stack/navigatorKey.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { BrimloAlert } from '#app/ui/overlay/BrimloAlert.tsx'
import { toast } from '#app/ui/overlay/toast.tsx'

const switchQuestion = 'switch_game'

interface WantedAcceleration {
  /** Absent: the game that is accelerated now. */
  readonly game?: AccGameItem | undefined
  /** Absent: the game's default region. */
  readonly regionId?: string | undefined
  /** Opens once the tunnel is up, in place of the game. */
  readonly schemeToOpen?: string | undefined
}

/**
 * The one way to the running screen: shows the acceleration of a game, and starts it unless it runs.
 * Ends when the screen closes. Fails with a text for the user.
 */
export async function openAccRunningScreen(
  context: ViewContext,
  { game: wanted, regionId, schemeToOpen }: WantedAcceleration = {},
): Promise<void> {
  if (findRunningScreen(navigatorKey.currentState)?.phase.value === 'opening') {
    throw new Error('加速运行页面正在打开中，请勿重复操作')
  }
  if (uncoverRunningScreen()) return

  // Its figures would change their look before the player's eyes.
  void document.fonts.load('1px Bebas')
  const service = VpnService.instance
  // One that outlived the application may still be on its way back.
  await toast.withLoading(() => service.ensureRestoringCompleted().catch(() => false))
  const current = service.game.value
  if (current && wanted && current.accInfo?.accId !== wanted.accInfo?.accId) {
    // Nobody gives up a running game for one that can't start.
    await ensureCanStart(wanted)
    if (!(await askToSwitch(current, wanted, context))) return
    if (service.started) await toast.withLoading(() => service.stop())
  }
  const game = wanted ?? current
  if (!game) throw new Error('没有可用的加速游戏')
  const region = regionId ?? game.accInfo?.defaultRegionId
  let acceleration: NewAcceleration | undefined
  if (!service.started) {
    const routes = await toast.withLoading(() => fetchDomainAndRoute(game.accInfo?.accId, region))
    acceleration = { routes, game, regionId: region, schemeToOpen }
  }
  const [{ AccRunningScreen }] = await Promise.all([
    import('#app/accelerator/screens/running/AccRunningScreen.tsx'),
    ensureCanStart(game),
  ])
  // Another way may have led there meanwhile.
  if (!context.mounted || uncoverRunningScreen()) return

  const view = createElement(AccRunningScreen, { game, regionId: region })
  const screen = openDarkSheet(context, view, runningScreenName)
  followAcceleration(screen, acceleration)
  await screen.result
}

/** Closes all that lies over an open running screen; answers whether there is one. */
function uncoverRunningScreen(): boolean {
  const stack = navigatorKey.currentState
  const screen = findRunningScreen(stack)
  if (screen) stack.popUntil((entry) => entry === screen)
  return screen !== undefined
}

async function askToSwitch(
  current: AccGameItem,
  next: AccGameItem,
  context: ViewContext,
): Promise<boolean> {
  const [from, to] = [current, next].map(({ name }) => placeholderString(name))
  // The latest wish counts: a link may come while there is a question about another game.
  void BrimloAlert.close({ tag: switchQuestion })
  const answer = await BrimloAlert.show<boolean>('提示', {
    context,
    tag: switchQuestion,
    contentWidget: `当前正在加速[${from}]，确定切换并加速[${to}]吗？`,
    confirmText: '确定',
    cancelText: '取消',
    onConfirm: (close) => close(true),
  })
  return answer === true
}
