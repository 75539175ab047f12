/*
 * Gathers what the worker needs for a game into one GatewayConfig. Game, region and login are
 * checked first, then the provider is asked for nodes, which are probed to choose one for TCP and
 * one for UDP. Only then are routes, the user's proxy mode and defaults put together. A required
 * value that is missing fails the whole call, so no partial config is returned.
 */
import { getMobileNodeList } from '#app/accelerator/engine/data/accRepository.ts'
import type { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import { type AccNodeResult, NodeListItem } from '#app/accelerator/engine/records/AccNodeResult.ts'
import type { DomainAndRouteResult } from '#app/accelerator/engine/records/DomainAndRouteResult.ts'
import { GatewayConfig } from '#app/accelerator/engine/records/GatewayConfig.ts'
import { accPreferences } from '#app/accelerator/engine/state/accPreferences.ts'
import { getDnsServers } from '#app/accelerator/engine/vpn/platformVpn.ts'
import { findTheBestUdpNode } from '#app/accelerator/engine/vpn/udpPing.ts'
import { tryInt } from '#app/arch/converters.ts'
import { unwrap } from '#app/arch/Either.ts'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { logger } from '#app/arch/logger.ts'
import { notBlankStr } from '#app/arch/texts.ts'

/** Finds the fastest gateways for a game and region, and settles how the worker uses them. */
export async function createGatewayConfig(
  routes: DomainAndRouteResult,
  game: AccGameItem,
  region: string | undefined,
): Promise<GatewayConfig> {
  const accId = game.accInfo?.accId
  // `??` keeps a blank region, which is then refused below rather than replaced by the default.
  const regionId = region ?? game.accInfo?.defaultRegionId
  if (!notBlankStr(accId)) throw new Error('加速器ID为空')
  if (!notBlankStr(regionId)) throw new Error('默认加速区域ID为空')
  // Read once, so the config keeps this login even if it changes during the awaits below.
  const { hasLoggedIn, brimloId, pkey } = IBrimloAuthService.get
  if (!hasLoggedIn) throw new Error('未登录')
  const dnsServer = await getDnsServers()

  const nodes = unwrap(await getMobileNodeList(accId, regionId))
  if (!nodes?.nodeList?.length) throw new Error('获取加速节点失败')
  // Nodes for TCP are compared by their UDP echo too. A missing list fails in `needed`, an empty
  // one in `findTheBestUdpNode`. The second probing starts when this one has ended, so their times
  // add up.
  const tcpNode = await findTheBestUdpNode(needed(nodes.tcpNodeList))
  logger.i(`Best TCP Node: ${tcpNode.ip}:${tcpNode.udpEchoPort}`)
  const udpNode = await findTheBestUdpNode(nodes.nodeList)
  logger.i(`Best UDP Node: ${udpNode.ip}:${udpNode.udpEchoPort}`)

  // udpPingNode is a copy of the chosen UDP node with the echo port as its port. Fields wrapped in
  // `needed` stop the build when missing, while optional flags and numbers become false or 0.
  return new GatewayConfig({
    username: brimloId,
    password: needed(pkey),
    sessionId: needed(nodes.sessionId),
    highBandwidthTcpNode: highBandwidthNode(nodes),
    tcpNode,
    udpNode,
    udpPingNode: udpNode.copyWith({ port: udpNode.udpEchoPort }),
    compressedIpRoute: routes.routeList,
    domainList: needed(routes.domainList),
    excludeDomainList: needed(routes.excludeDomainList),
    tcpPortRoutes: readPorts(needed(routes.tcpPort).split(':')),
    udpPortRoutes: readPorts(needed(routes.udpPort).split(':')),
    routeMode: accPreferences.globalProxyMode.value ? '全局转发' : '规则转发',
    accId,
    regionId,
    accApks: game.accApks,
    brokenTimeout: needed(routes.brokenTimeout),
    waitHttpTrafficTimeoutMs: needed(routes.waitHttpTrafficTimeoutMs),
    isSupportGooglePlay: routes.isSupportGooglePlay ?? false,
    promoteRatio: nodes.promoteRatio ?? 0,
    promotePing: nodes.promotePing ?? 0,
    useKcp: routes.kcp ?? false,
    dnsServer,
    dns: routes.dnsServer?.ip,
    doubleAssurance: routes.doubleAssurance ?? false,
    icmp: routes.icmp ?? false,
    rejectPort: readPorts(needed(routes.rejectPort)),
    accAllPackage: routes.accAllPackage ?? false,
    game,
  })
}

function needed<T>(value: T | undefined): T {
  // Only undefined fails: '', 0 and an empty list pass, so a game may have no UDP ports.
  if (value === undefined) throw new Error('加速配置不完整')
  return value
}

function highBandwidthNode({ proxyAddrBw, highBwNodeName }: AccNodeResult) {
  const [ip, port] = proxyAddrBw?.split(':') ?? []
  // Text without a colon gives no node at all, while a port that is no number still gives one,
  // with port 0.
  if (port === undefined) return undefined
  return new NodeListItem({ ip, name: highBwNodeName, port: tryInt(port) ?? 0 })
}

/** What is no port falls out; so does 0. */
function readPorts(ports: readonly unknown[]): number[] {
  // Unreadable entries become 0 and leave with the real zeros; order, duplicates and -1 are kept.
  // An empty text splits into one empty entry, which leaves no ports.
  return ports.map((port) => tryInt(port) ?? 0).filter((port) => port !== 0)
}
