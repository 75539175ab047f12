/*
 * Defines the configuration that the VPN worker receives, and the history entry in which such a
 * configuration is kept as text. Gateways, domains and the game reuse the records of the
 * provider's answers. The ending of a field says how absence is treated: must() makes it required,
 * while or() supplies a default, such as 500 milliseconds for the wait for HTTP traffic or an
 * empty list of excluded domains. A new field without either can be undefined when an older entry
 * is read.
 */
import { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import { NodeListItem } from '#app/accelerator/engine/records/AccNodeResult.ts'
import { DomainListItem } from '#app/accelerator/engine/records/DomainAndRouteResult.ts'
import {
  custom,
  list,
  one,
  strictFlag,
  strictInt,
  strictText,
  text,
} from '#app/arch/records/fields.ts'
import { readJson } from '#app/arch/records/readJson.ts'
import { record } from '#app/arch/records/record.ts'

/** All that the VPN worker needs to carry one game's traffic. */
export class GatewayConfig extends record({
  username: strictText('username').must(),
  password: strictText('password').must(),
  sessionId: strictText('session_id').must(),
  highBandwidthTcpNode: one('high_bandwidth_tcp_node', () => NodeListItem).writeNull(),
  tcpNode: one('tcp_node', () => NodeListItem).must(),
  udpNode: one('udp_node', () => NodeListItem).must(),
  udpPingNode: one('udp_ping_node', () => NodeListItem).must(),
  compressedIpRoute: strictText('compressed_ip_route').writeNull(),
  domainList: list('domain_list', () => DomainListItem).or([]),
  excludeDomainList: list('exclude_domain_list', strictText).or([]),
  tcpPortRoutes: list('tcp_port_routes', strictInt).or([]),
  udpPortRoutes: list('udp_port_routes', strictInt).or([]),
  /** "全局转发" or "规则转发" */
  routeMode: strictText('route_mode').must(),
  accId: strictText('acc_id').must(),
  regionId: strictText('region_id').must(),
  accApks: list('acc_apks', strictText).or([]),
  shouldRouteIcmpPacket: strictFlag('should_route_icmp_packet').or(false),
  brokenTimeout: strictInt('broken_timeout').must(),
  disableMultipathTechnology: strictFlag('disable_multipath_technology').or(false),
  waitHttpTrafficTimeoutMs: strictInt('wait_http_traffic_timeout_ms').or(500),
  tcpRejectHandshakePorts: list('tcp_reject_handshake_ports', strictInt).or([]),
  isSupportGooglePlay: strictFlag('is_support_google_play').or(false),
  promoteRatio: strictInt('promote_ratio').must(),
  promotePing: strictInt('promote_ping').must(),
  useKcp: strictFlag('use_kcp').or(false),
  useMpudp: strictFlag('use_mpudp').or(false),
  dnsServer: list('dnsserver', strictText).must(),
  dns: strictText('dns').writeNull(),
  doubleAssurance: strictFlag('double_assurance').or(false),
  icmp: strictFlag('icmp').or(false),
  rejectPort: list('reject_port', strictInt).must(),
  accAllPackage: strictFlag('acc_all_package').must(),
  game: one('game', () => AccGameItem).must(),
}) {}

/** One start of the worker, as its history keeps it. */
export class GatewayReportEvent extends record({
  sessionId: text('session_id').or('null'),
  /** A JSON text of its own. */
  config: custom('session', {
    // The configuration is a JSON text inside the JSON of the event, so it is parsed a second time
    // here: the string goes through readJson, and its result through GatewayConfig.fromJson. Any
    // other type gives undefined, which must() treats as missing, whereas an absent session id or
    // timestamp falls back to the text "null".
    read: (json) => (typeof json === 'string' ? GatewayConfig.fromJson(readJson(json)) : undefined),
  }).must(),
  /** Seconds since 1970. */
  timestamp: text('timestamp').or('null'),
}) {}
