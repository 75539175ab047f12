import { StrictMode } from 'react'
import { createRoot } from 'react-dom/client'
import { BrimloAccApp, openFirstPage } from '#app/accelerator/shell/BrimloAccApp.tsx'
import { AppEvent, triggerAppEvent } from '#app/arch/AppEvent.ts'
import { configDefaultLoggerIfNotReady } from '#app/arch/initLogger.ts'
import { runAppMonitor } from '#app/arch/runAppMonitor.ts'
import { connectPlatform } from '#app/platform/platform.ts'
import { readKey } from '#app/platform/readKey.ts'
import { reportVisibility } from '#app/platform/reportVisibility.ts'
import { openSocket } from '#app/platform/socketTransport.ts'
import { loadSurroundings } from '#app/platform/surroundings.ts'

runAppMonitor(async () => {
  connectPlatform(await openSocket(`ws://${location.host}/phone?key=${readKey('phone')}`))
  await Promise.all([configDefaultLoggerIfNotReady(), loadSurroundings()])
  reportVisibility()
  await triggerAppEvent(AppEvent.appStartup)
  const stack = await openFirstPage()
  createRoot(document.getElementById('root') as HTMLElement).render(
    <StrictMode>
      <BrimloAccApp stack={stack} />
    </StrictMode>,
  )
})
