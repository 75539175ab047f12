/*
 * Tells components whether a given game is the one being accelerated, without loading the engine
 * up front. The first use imports it; from then on its game changes pass through one stream, to
 * which every caller of the hook listens.
 */
import { useEffect, useSyncExternalStore } from 'react'
import type { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import type { VpnService } from '#app/accelerator/engine/vpn/VpnService.ts'
import { EventStream } from '#app/arch/EventStream.ts'
import { remember } from '#app/arch/remember.ts'

/**
 * Undefined until the import is done; the extra changes.add() then makes waiting components look
 * again.
 */
let engine: VpnService | undefined
const changes = new EventStream<void>()
const listen = (listener: () => void) => changes.listen(listener)

/** The first games are drawn without the engine, which comes behind them. */
const loadEngine = remember(async () => {
  const { VpnService } = await import('#app/accelerator/engine/vpn/VpnService.ts')
  engine = VpnService.instance
  engine.game.listen(() => changes.add())
  changes.add()
  return engine
})

/** The engine while it accelerates this game. */
export function useAcceleration({ appid }: AccGameItem): VpnService | undefined {
  useEffect(() => void loadEngine(), [])
  return useSyncExternalStore(listen, () => {
    const game = engine?.game.value
    return game && game.appid === appid ? engine : undefined
  })
}
