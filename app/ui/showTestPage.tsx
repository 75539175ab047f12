import { type ReactNode, StrictMode } from 'react'
import { render } from 'vitest-browser-react'
import { ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import { ValueNotifier } from '#app/arch/ValueNotifier.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { connectTestPhone } from '#app/platform/connectTestPhone.ts'
import { loadSurroundings } from '#app/platform/surroundings.ts'
import { type Application, BrimloApp, makeApplication } from '#app/ui/BrimloApp.tsx'
import { type BrimloThemeData, lightThemeData } from '#app/ui/theme/themeData.ts'

export interface TestPage extends Application {
  /** The page's own place, to open sheets and dialogs from. */
  readonly page: ViewContext
  /** Changes the look of the application. */
  readonly theme: ValueNotifier<BrimloThemeData>
  /** Plays the phone's owner: `await owner('pressBack')`. */
  readonly owner: (method: string, ...args: unknown[]) => Promise<unknown>
}

/** For tests that run in Chromium: shows a view as the first page of an application on a phone. */
export async function showTestPage(
  view: ReactNode,
  data: BrimloThemeData = lightThemeData,
): Promise<TestPage> {
  const owner = await connectTestPhone()
  await loadSurroundings()
  const theme = new ValueNotifier(data)
  const application = makeApplication(new ProviderContainer(), theme)
  const entry = application.stack.push({ view, opaque: true, transition: 'none', duration: 0 })
  await render(
    <StrictMode>
      <BrimloApp application={application} />
    </StrictMode>,
  )
  return { ...application, page: entry.context, theme, owner }
}
