/*
 * Nests an error boundary inside a theme element, so the page drawn after a failure keeps the
 * theme around it and its tap retries.
 */
import type { ReactNode } from 'react'
import { ErrorBoundary } from '#app/arch/ErrorBoundary.tsx'
import { FailedPage } from '#app/ui/status/FailedPage.tsx'
import { ThemeElement } from '#app/ui/theme/BrimloTheme.tsx'

/** Stands around every page, sheet and dialog. */
export function EntryFrame({ children }: { children: ReactNode }) {
  return (
    <ThemeElement>
      <ErrorBoundary fallback={(retry) => <FailedPage onTap={retry} />}>{children}</ErrorBoundary>
    </ThemeElement>
  )
}
