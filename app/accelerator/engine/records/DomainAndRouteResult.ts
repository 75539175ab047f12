import { flag, int, json, list, one, text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'

export class DnsServer extends record({ ip: text('ip'), port: int('port') }) {}

export class DomainListItem extends record({
  domain: text('domain'),
  isHighDomain: flag('is_high_domain'),
  isUsedIp: flag('is_used_ip'),
}) {}

/** What of a game's traffic is accelerated in one region, and how. */
export class DomainAndRouteResult extends record({
  accAllPackage: flag('acc_all_package'),
  brokenTimeout: int('broken_timeout'),
  dnsServer: one('dns_server', () => DnsServer),
  domainList: list('domain_list', () => DomainListItem),
  doubleAssurance: flag('double_assurance'),
  downloadUrl: text('download_url'),
  excludeDomainList: list('exclude_domain_list', text),
  help: text('help'),
  highDomainList: list('high_domain_list', json),
  icmp: flag('icmp'),
  kcp: flag('kcp'),
  kcpInterval: int('kcp_interval'),
  kcpMtu: int('kcp_mtu'),
  kcpWndSize: int('kcp_wnd_size'),
  launchSchema: text('launch_schema'),
  needsCrt: flag('needs_crt'),
  /** Ports, as numbers or texts. */
  rejectPort: list('reject_port', json),
  /** Address ranges in a compressed form that the worker knows. */
  routeList: text('route_list'),
  sslCrt: text('ssl_crt'),
  /** Ports, joined with ":". */
  tcpPort: text('tcp_port'),
  udpPort: text('udp_port'),
  waitHttpTrafficTimeoutMs: int('wait_http_traffic_timeout_ms'),
  isSupportGooglePlay: flag('is_support_google_play'),
}) {}
