/*
 * Builds configs against a sandbox provider and a test phone, and checks what the worker would be
 * given. `prepare` starts both and sets the provider's node list; `create` then turns route JSON
 * into a config, so each test awaits `prepare` first. The later cases check which missing or blank
 * input stops the build, and with what message.
 */
import { expect, onTestFinished, test } from 'vitest'
import { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import { DomainAndRouteResult } from '#app/accelerator/engine/records/DomainAndRouteResult.ts'
import { startTestAccelerator } from '#app/accelerator/engine/startTestAccelerator.ts'
import { accPreferences } from '#app/accelerator/engine/state/accPreferences.ts'
import { createGatewayConfig } from '#app/accelerator/engine/vpn/createGatewayConfig.ts'
import { getDnsServers } from '#app/accelerator/engine/vpn/platformVpn.ts'
import type { JsonMap } from '#app/arch/records/readJson.ts'
import { testPhone } from '#device/testPhone.ts'
import { testSandbox } from '#sandbox/testSandbox.ts'

/**
 * 'a' is listed twice and 'b' in both lists, yet each is expected once in accApks.
 */
const game = AccGameItem.fromJson({
  name: '深海',
  android_packages: [{ name: 'a' }, { name: 'b' }, { name: 'a' }],
  acc_info: { acc_id: '7', default_region_id: '11', acc_apks: ['b', 'c'] },
})

const routes = {
  domain_list: [{ domain: 'game.test' }],
  exclude_domain_list: [],
  tcp_port: '80:443:x:0:-1',
  udp_port: '',
  broken_timeout: 10,
  wait_http_traffic_timeout_ms: 500,
  reject_port: ['25', 'none', 0, 465],
}

/** `nodes` stands for the provider's answer, where it isn't the usual one. */
async function prepare(nodes: JsonMap = {}) {
  const sandbox = await testSandbox()
  // Cleanup hangs on the test, not on this function, since the test goes on using both after
  // `prepare` returns.
  onTestFinished(() => sandbox[Symbol.asyncDispose]())
  const phone = testPhone({ provider: sandbox.provider })
  onTestFinished(() => phone[Symbol.dispose]())
  await startTestAccelerator(sandbox.login)
  const node = { ip: '127.0.0.1', udp_echo_port: sandbox.gateways[0]?.port ?? 0, udp_echo_count: 1 }
  const list = { node_list: [node], tcp_node_list: [node], session_id: 's' }
  // `nodes` is spread last, so a key given by a test replaces the usual one, even with an empty
  // list.
  sandbox.answer('GET', '/proxy/mobile_node_list/', () => ({ ...list, ...nodes }))
  return { sandbox, node }
}

const create = (changes: JsonMap = {}, region?: string, played = game) =>
  createGatewayConfig(DomainAndRouteResult.fromJson({ ...routes, ...changes }), played, region)

test('the worker is told what the provider, the phone and the user settled', async () => {
  const { sandbox, node } = await prepare({
    proxy_addr_bw: 'fast.test:x:9',
    high_bw_node_name: 'F',
  })
  const config = await create()
  // Of 'fast.test:x:9' the first two parts count, and 'x' is no number, so the port is 0. Among
  // the TCP ports 'x' and 0 fall out and -1 stays; the empty UDP text gives no ports.
  expect(config).toMatchObject({
    username: sandbox.login.brimlo_id,
    password: sandbox.login.pkey,
    accId: '7',
    regionId: '11',
    highBandwidthTcpNode: { ip: 'fast.test', name: 'F', port: 0 },
    tcpPortRoutes: [80, 443, -1],
    udpPortRoutes: [],
    rejectPort: [25, 465],
    routeMode: '规则转发',
    accApks: ['a', 'b', 'c'],
    udpPingNode: { port: node.udp_echo_port },
  })
  expect(config.udpNode.port).toBeUndefined()
  expect(config.dnsServer).toEqual(await getDnsServers())
  expect(Object.keys(config.toJson())).toHaveLength(33)

  accPreferences.globalProxyMode.value = true
  expect((await create({}, '12')).routeMode).toBe('全局转发')
})

// A blank region isn't undefined, so it is refused instead of falling back to the game's region
// 11.
test.each<[what: string, nodes: JsonMap, changes: JsonMap, region: string | undefined, string]>([
  ['a blank region', {}, {}, '', '默认加速区域ID为空'],
  ['no nodes for UDP', { node_list: [] }, {}, undefined, '获取加速节点失败'],
  ['no nodes for TCP', { tcp_node_list: [] }, {}, undefined, '没有可用的加速节点'],
  ['no ports', {}, { tcp_port: null }, undefined, '加速配置不完整'],
])('%s fails', async (_, nodes, changes, region, message) => {
  await prepare(nodes)
  await expect(create(changes, region)).rejects.toThrow(message)
})

test('a game that can’t be accelerated fails', async () => {
  await prepare()
  // An empty item has no accInfo, and accId is checked before the region.
  await expect(create({}, '11', new AccGameItem())).rejects.toThrow('加速器ID为空')
})
