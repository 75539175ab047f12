import { AppEvent, type AppEventObserver } from '#app/arch/AppEvent.ts'
import { logger } from '#app/arch/logger.ts'
import { platform } from '#app/platform/platform.ts'

let proxy: Promise<string | undefined> = Promise.resolve(undefined)

/** "address:port" of the HTTP proxy that the phone's owner has set, if any. */
export function systemProxy(): Promise<string | undefined> {
  return proxy
}

/** Asks for the proxy before anybody sends a request, and whenever the owner may have changed it. */
export const systemProxyObserver: AppEventObserver = {
  priority: 100,
  onAppEvent(event) {
    if (event === AppEvent.appStartup || event === AppEvent.appResumed) proxy = findProxy()
  },
}

async function findProxy(): Promise<string | undefined> {
  const answer = await platform.system_proxy_native.getSystemProxy()
  const isValid = answer && isAddress(answer)
  if (isValid) logger.i(`System Proxy is Detected: ${answer}`)
  else if (answer) logger.d(`Invalid proxy format: ${answer}`)
  return isValid ? answer : undefined
}

function isAddress(text: string): boolean {
  return /^(?:\d{1,3}\.){3}\d{1,3}:\d+$/.test(text) && URL.canParse(`http://${text}`)
}
