import { platform, subscribe } from '#app/platform/platform.ts'

/**
 * Tells of every link that somebody opens in the application, the one that started it among them,
 * until the returned function is called: `useEffect(() => watchDeepLinks(open), [])`.
 */
export function watchDeepLinks(open: (link: string) => void): () => void {
  const link = (text: string | null) => {
    if (text !== null) open(text)
  }
  let stop = () => {}
  // A page that React draws only to try it mustn't take the link from the one that stays.
  const timer = setTimeout(() => {
    stop = subscribe(platform.links.watch, { link, pushPayload: () => {} })
  })
  return () => {
    clearTimeout(timer)
    stop()
  }
}
