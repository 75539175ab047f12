import { useEffect } from 'react'

/** What can be seen in a screenshot: the page by its path, the rest by the id of what it shows. */
type ScreenshotContentKind =
  | 'page'
  | 'link'
  | 'comment'
  | 'rootCommentBody'
  | 'game'
  | 'brimlo'
  | 'recommendBrimlo'
  /** The sheet that comments are written in. */
  | 'commentInput'

interface ScreenshotContent {
  readonly kind: ScreenshotContentKind
  readonly id: string | undefined
}

const contents = new Set<ScreenshotContent>()

/** All that is there now, the latest last. */
export function screenshotContents(): readonly ScreenshotContent[] {
  return [...contents]
}

/** Adds something until the returned function is called. */
export function addScreenshotContent(kind: ScreenshotContentKind, id?: string): () => void {
  const content = { kind, id: soundId(kind, id) }
  contents.add(content)
  return () => {
    contents.delete(content)
  }
}

/** Says what a view shows, as long as it is there. */
export function useScreenshotContent(
  kind: ScreenshotContentKind,
  id: string | undefined,
  active = true,
): void {
  useEffect(() => (active ? addScreenshotContent(kind, id) : undefined), [kind, id, active])
}

function soundId(kind: ScreenshotContentKind, id = ''): string | undefined {
  const trimmed = id.trim()
  if (kind === 'page' && !trimmed.startsWith('/')) return undefined
  return trimmed || undefined
}
