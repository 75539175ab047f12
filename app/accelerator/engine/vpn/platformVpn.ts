/*
 * Asks the phone about permission, DNS servers, network and an existing login, and turns its loose
 * answers into plain values. What a failure means differs by call: a PlatformException over
 * permission counts as a refusal, a failed DNS query is logged and leaves the public servers, and
 * a login that isn't whole throws.
 */
import { logger } from '#app/arch/logger.ts'
import { isJsonMap, readJson } from '#app/arch/records/readJson.ts'
import { notBlankStr } from '#app/arch/texts.ts'
import { publicDnsServers } from '#app/platform/keys.ts'
import { PlatformException } from '#app/platform/PlatformException.ts'
import { platform } from '#app/platform/platform.ts'

/** Asks the user for the right to carry the phone's traffic, unless it was given. */
export async function ensureVpnPermission(): Promise<boolean> {
  const { checkVpnPermission, requestVpnPermission } = platform.vpn_permission
  // The request is made only if the check says no, and a PlatformException in the check counts as
  // no.
  return (await isGranted(checkVpnPermission)) || isGranted(requestVpnPermission)
}

async function isGranted(ask: () => Promise<boolean>): Promise<boolean> {
  try {
    return await ask()
  } catch (error) {
    if (error instanceof PlatformException) return false
    throw error
  }
}

/** The network's servers that can be used, then the public ones. */
export async function getDnsServers(): Promise<string[]> {
  const servers: string[] = []
  try {
    const found = (await platform.vpn_service_plugin.getSystemDNSServer()) ?? []
    servers.push(...found.map(String).filter(isIpAddress))
  } catch (error) {
    logger.e('Error getting system DNS servers', error)
  }
  return [...servers, ...publicDnsServers]
}

function isIpAddress(text: string): boolean {
  // A URL takes an IPv6 address only in brackets: '2001:db8::53' becomes '[2001:db8::53]'.
  const host = text.includes(':') ? `[${text}]` : text
  return /^(?:\d+(?:\.\d+){3}|\[[\da-f:.]+\])$/i.test(host) && URL.canParse(`http://${host}`)
}

export async function getNetworkInfo(): Promise<{ isp?: string; network?: string }> {
  return (await platform.vpn_service_plugin.getNetworkInfo()) ?? {}
}

export interface PlatformLogin {
  readonly brimloId: string
  readonly pkey: string
}

/** The login that an earlier version of the application left on the phone. */
export async function getPlatformLoginStatus(): Promise<PlatformLogin> {
  const status = readJson((await platform.vpn_service_plugin.getPlatformLoginStatus()) ?? '{}')
  const { pkey, brimlo_id } = isJsonMap(status) ? status : {}
  const login = { brimloId: String(brimlo_id ?? ''), pkey: String(pkey ?? '') }
  // The id is text by now, so -1 is caught whether it came as a number or as text.
  if (!notBlankStr(login.pkey) || !notBlankStr(login.brimloId) || login.brimloId === '-1') {
    throw new Error('没有找到已有的登陆信息')
  }
  return login
}
