import { useState } from 'react'
import { VpnService } from '#app/accelerator/engine/vpn/VpnService.ts'
import { FloatingBubble } from '#app/accelerator/screens/floating/FloatingBubble.tsx'
import { runningScreenName } from '#app/accelerator/screens/running/runningScreen.ts'
import { navigatorKey } from '#app/arch/stack/navigatorKey.ts'
import { useValue } from '#app/arch/useValue.ts'

/** Shows the accelerated game as a bubble over all pages but the running screen. */
export function AccFloatingScope() {
  const current = useValue(VpnService.instance.game)
  const entries = useValue(navigatorKey.currentState.entries)
  const isCovered = entries.some(({ options }) => options.name === runningScreenName)
  /** The last game stays while its bubble fades out. */
  const [game, setGame] = useState(current)
  if (current && current !== game) setGame(current)
  return game && <FloatingBubble game={game} isShown={!!current && !isCovered} />
}
