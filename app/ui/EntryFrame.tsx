import type { ReactNode } from 'react'
import { ErrorBoundary } from '#app/arch/ErrorBoundary.tsx'
import { FailureView } from '#app/ui/FailureView.tsx'
import { ThemeElement } from '#app/ui/theme/BrimloTheme.tsx'

/** Stands around every page, sheet and dialog. */
export function EntryFrame({ children }: { children: ReactNode }) {
  return (
    <ThemeElement>
      <ErrorBoundary
        fallback={(retry) => <FailureView text="页面出错了" action="重试" onAction={retry} />}
      >
        {children}
      </ErrorBoundary>
    </ThemeElement>
  )
}
