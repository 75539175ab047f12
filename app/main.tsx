/*
 * Brings the application up in a fixed order: phone, logger and surroundings, observers, first
 * page, privacy consent. A failure on the way, or the end of the connection later, replaces the
 * page with the stopped screen in the same root.
 */
import '#app/platform/phone.ts'
import { StrictMode } from 'react'
import { createRoot } from 'react-dom/client'
import { BrimloAccApp, openFirstPage } from '#app/accelerator/shell/BrimloAccApp.tsx'
import { StoppedApp } from '#app/accelerator/shell/StoppedApp.tsx'
import { registerObservers } from '#app/accelerator/shell/startServices.ts'
import { AppEvent, triggerAppEvent } from '#app/arch/AppEvent.ts'
import { afterFrame } from '#app/arch/afterFrame.ts'
import { configDefaultLoggerIfNotReady } from '#app/arch/initLogger.ts'
import { ensurePrivacyPolicyAccepted } from '#app/arch/privacy.ts'
import { runAppMonitor } from '#app/arch/runAppMonitor.ts'
import { offerFileDialog } from '#app/platform/offerFileDialog.ts'
import { phone } from '#app/platform/phone.ts'
import { reportVisibility } from '#app/platform/reportVisibility.ts'
import { loadSurroundings } from '#app/platform/surroundings.ts'

const root = createRoot(document.getElementById('root') as HTMLElement)

runAppMonitor(async () => {
  try {
    await start()
  } catch (error) {
    showStopped()
    // Thrown on after the screen has changed, so that `runAppMonitor` gets the failure as well.
    throw error
  }
})

async function start(): Promise<void> {
  // Only the connection is awaited here. Waiting for `ended` too would hold up the start until the
  // phone has gone.
  void (await phone).ended.then(showStopped)
  await Promise.all([configDefaultLoggerIfNotReady(), loadSurroundings()])
  reportVisibility()
  // Observers must be there before the startup event, or they would miss it.
  registerObservers()
  await triggerAppEvent(AppEvent.appStartup)
  const application = await openFirstPage()
  root.render(
    <StrictMode>
      <BrimloAccApp application={application} />
    </StrictMode>,
  )
  await afterFrame()
  void offerFileDialog()
  await ensurePrivacyPolicyAccepted()
  await triggerAppEvent(AppEvent.privacyAgreedAtStartup)
}

/** The phone refused the application, has gone, or runs it in another window now. */
function showStopped(): void {
  root.render(<StoppedApp />)
}
