import { randomUUID } from 'node:crypto'
import { deflateSync } from 'node:zlib'
import { Envelope } from '#sandbox/answers.ts'
import { accIdOf, type Game, games } from '#sandbox/content/games.ts'
import type { Region } from '#sandbox/content/regions.ts'
import { translate } from '#sandbox/content/translations.ts'
import type { FeatureFactory } from '#sandbox/Feature.ts'
import type { Gateway } from '#sandbox/Gateway.ts'
import type { Fields } from '#sandbox/SandboxRequest.ts'

const unknownGame = new Envelope('failed', { msg: '该游戏或区服暂不支持加速' })

/** Everything around one acceleration, from its routes to the complaint about it. */
export const acceleration: FeatureFactory = ({ gateways }) => {
  /** Users who don't want both channels at once. */
  const singleChannel = new Set<string>()
  return {
    'GET /proxy/mobile/get_domain_and_route/': {
      enciphered: true,
      handle({ query, user }) {
        const wanted = findRegion(query)
        if (!wanted) return unknownGame
        return {
          ...routesOf(wanted.game),
          double_assurance: !singleChannel.has(user?.brimlo_id ?? ''),
        }
      },
    },

    'GET /proxy/mobile_node_list/': {
      login: true,
      enciphered: true,
      handle({ query }) {
        const wanted = findRegion(query)
        return wanted ? nodesFor(wanted.region, gateways) : unknownGame
      },
    },

    'GET /proxy/mobile/stop_acc/': {
      login: true,
      handle: ({ query: { session_id = '', duration = '' } }) =>
        accept(session_id !== '' && /^\d+$/.test(duration), '加速会话信息有误'),
    },

    'POST /proxy/mobile/upload_game_server_route/': {
      login: true,
      handle({ form }) {
        const { acc_id, ip_list, domain_list } = JSON.parse(form.data ?? '{}')
        const isKnown = games.some((game) => accIdOf(game) === String(acc_id))
        const isFilled = [ip_list, domain_list].every(Array.isArray)
        return accept(isKnown && isFilled, '路由数据有误')
      },
    },

    'POST /proxy/mobile/upload_user_info/': {
      login: true,
      handle({ form: { double_assurance = '' }, user }) {
        if (double_assurance === '0') singleChannel.add(user?.brimlo_id ?? '')
        if (double_assurance === '1') singleChannel.delete(user?.brimlo_id ?? '')
        return accept(/^[01]$/.test(double_assurance), '设置内容有误')
      },
    },

    'POST /proxy/mobile/get_translate_list/': ({ form }) => ({
      translate_list: (JSON.parse(form.text_list ?? '[]') as string[]).map(translate),
    }),

    'POST /proxy/mobile/feedback/post/': ({ form: { text = '', pro_type = '' } }) =>
      accept(text.trim() !== '' && pro_type !== '', '请填写反馈内容'),
  }
}

function accept(isValid: boolean, complaint: string): Envelope {
  return isValid ? new Envelope('ok') : new Envelope('failed', { msg: complaint })
}

function findRegion({ acc_id, region_id }: Fields): { game: Game; region: Region } | undefined {
  const game = games.find((each) => accIdOf(each) === acc_id)
  const region = game?.regions.find(({ id }) => id === region_id)
  return game && region && { game, region }
}

function routesOf({ id, domain }: Game) {
  return {
    acc_all_package: false,
    broken_timeout: 10,
    dns_server: { ip: '203.0.113.53', port: 53 },
    domain_list: ['login', 'lobby', 'match', 'voice'].map((name) => ({
      domain: `${name}.${domain}`,
      is_high_domain: name === 'match',
      is_used_ip: false,
    })),
    exclude_domain_list: [`patch.${domain}`, `news.${domain}`],
    high_domain_list: [],
    icmp: true,
    kcp: true,
    kcp_interval: 10,
    kcp_mtu: 1350,
    kcp_wnd_size: 1024,
    needs_crt: false,
    reject_port: [],
    route_list: deflateSync(`198.51.100.${(id % 16) * 16}/28\n203.0.113.0/24`).toString('base64'),
    tcp_port: '80:443:8443',
    udp_port: `${7000 + (id % 1000)}:${9000 + (id % 1000)}`,
    wait_http_traffic_timeout_ms: 500,
    is_support_google_play: true,
  }
}

/** The gateways that run here and lead to a region, with what they win. */
function nodesFor({ beyond, direct }: Region, gateways: readonly Gateway[]) {
  const leading = gateways.flatMap((gateway) => {
    const hop = beyond[gateway.name]
    return hop === undefined ? [] : { gateway, hop }
  })
  const nodes = leading.map(({ gateway: { name, port }, hop }) => ({
    ip: '127.0.0.1',
    name,
    packet_loss_time: 400,
    ping_count: 5,
    ping_port: port,
    port,
    second_proxy_ping: hop,
    tcp_online_port: port,
    udp_echo_count: 5,
    udp_echo_port: port,
  }))
  const best = Math.min(...leading.map(({ gateway, hop }) => gateway.route.delay + hop))
  const won = Math.max(0, direct - best)
  return {
    high_bw_node_name: nodes[0]?.name,
    node_list: nodes,
    promote_ping: won,
    promote_ratio: Math.round((100 * won) / direct),
    proxy_addr_bw: `${nodes[0]?.ip}:${nodes[0]?.port}`,
    session_id: randomUUID(),
    tcp_node_list: nodes,
  }
}
