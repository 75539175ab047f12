import { AppEvent, type AppEventObserver } from '#app/arch/AppEvent.ts'
import { logger } from '#app/arch/logger.ts'
import { platform } from '#app/platform/platform.ts'

let proxy: string | undefined

/** "address:port" of the HTTP proxy that the phone's owner has set, if any. */
export function systemProxy(): string | undefined {
  return proxy
}

/** Asks for the proxy before anybody sends a request, and whenever the owner may have changed it. */
export const systemProxyObserver: AppEventObserver = {
  priority: 100,
  async onAppEvent(event) {
    if (event !== AppEvent.appStartup && event !== AppEvent.appResumed) return
    const answer = await platform.system_proxy_native.getSystemProxy()
    proxy = answer && isAddress(answer) ? answer : undefined
    if (proxy) logger.i(`System Proxy is Detected: ${proxy}`)
    else if (answer) logger.d(`Invalid proxy format: ${answer}`)
  },
}

function isAddress(text: string): boolean {
  return /^(?:\d{1,3}\.){3}\d{1,3}:\d+$/.test(text) && URL.canParse(`http://${text}`)
}
