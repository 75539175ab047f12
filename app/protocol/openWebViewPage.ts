/*
 * Builds an `openWindow` message for a URL, passes it as text to `getProtocolHandleByStr` and logs
 * a failure to read or run it, so the caller gets no rejection from that.
 */
import { logger } from '#app/arch/logger.ts'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { getProtocolHandleByStr } from '#app/protocol/protocolService.ts'

/** Opens a web page inside the application. */
export async function openWebViewPage(
  context: ViewContext,
  url: string,
  { title }: { readonly title?: string } = {},
): Promise<void> {
  if (!context.mounted) return
  // Without a title, `JSON.stringify` drops the key and `navigation_bar` is sent as `{}`.
  const message = { protocol_type: 'openWindow', webview: { url }, navigation_bar: { title } }
  try {
    await getProtocolHandleByStr(JSON.stringify(message)).run({ context })
  } catch (error) {
    logger.e(`The page ${url} was not opened`, error)
  }
}
