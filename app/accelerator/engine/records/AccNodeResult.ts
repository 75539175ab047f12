import { int, list, text } from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'

/** A gateway; what isn't read here is for the VPN worker. */
export class NodeListItem extends record({
  ip: text('ip'),
  ispPing: int('isp_ping'),
  name: text('name'),
  /** Milliseconds after which a probe counts as lost. */
  packetLossTime: int('packet_loss_time'),
  pingCount: int('ping_count'),
  pingPort: int('ping_port'),
  port: int('port'),
  /** Added to what the probe measured. */
  secondProxyPing: int('second_proxy_ping'),
  tcpOnlinePort: int('tcp_online_port'),
  udpEchoCount: int('udp_echo_count'),
  udpEchoPort: int('udp_echo_port'),
}) {}

/** The gateways for one game and region. */
export class AccNodeResult extends record({
  highBwNodeName: text('high_bw_node_name'),
  /** For UDP traffic. */
  nodeList: list('node_list', () => NodeListItem),
  promotePing: int('promote_ping'),
  promoteRatio: int('promote_ratio'),
  /** "host:port", or empty. */
  proxyAddrBw: text('proxy_addr_bw'),
  sessionId: text('session_id'),
  tcpNodeList: list('tcp_node_list', () => NodeListItem),
}) {}
