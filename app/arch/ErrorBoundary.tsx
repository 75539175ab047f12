import { Component, type ErrorInfo, type ReactNode } from 'react'
import { logger } from '#app/arch/logger.ts'

interface Props {
  readonly children: ReactNode
  /** Stands in for views that failed; nothing by default. `retry` draws them anew. */
  readonly fallback?: (retry: () => void) => ReactNode
}

/** Keeps a failing view from taking the screen down, and logs why it failed. */
export class ErrorBoundary extends Component<Props, { failed: boolean }> {
  override state = { failed: false }

  static getDerivedStateFromError(): { failed: boolean } {
    return { failed: true }
  }

  override componentDidCatch(error: Error, info: ErrorInfo): void {
    logger.e(`A view failed:${info.componentStack}`, error, error.stack)
  }

  readonly #retry = () => {
    this.setState({ failed: false })
  }

  override render(): ReactNode {
    if (!this.state.failed) return this.props.children
    return this.props.fallback?.(this.#retry) ?? null
  }
}
