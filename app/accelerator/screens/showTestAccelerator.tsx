import type { ReactNode } from 'react'
import { getGameRankList } from '#app/accelerator/engine/data/accRepository.ts'
import { startTestAccelerator } from '#app/accelerator/engine/startTestAccelerator.ts'
import { getPlatformLoginStatus } from '#app/accelerator/engine/vpn/platformVpn.ts'
import { accTheme } from '#app/accelerator/screens/accTheme.ts'
import { unwrap } from '#app/arch/Either.ts'
import { showTestPage } from '#app/ui/showTestPage.tsx'

/** For tests in Chromium: a view on the phone of a signed-in player, with the games installed on it. */
export async function showTestAccelerator(view: ReactNode) {
  const app = await showTestPage(view, accTheme('light'))
  const { brimloId, pkey } = await getPlatformLoginStatus()
  const { log } = await startTestAccelerator({ brimlo_id: brimloId, pkey })
  const ranking = unwrap(await getGameRankList(30, 0))
  const games = ranking?.list ?? []
  for (const game of games) await app.owner('install', game.accApks[0])
  return { ...app, games, log }
}
