/** Addresses of the services that one API mode uses, without a closing "/". */
export interface ApiBases {
  readonly api: string
  readonly web: string
  readonly socket: string
  /** Takes the tracking reports. */
  readonly data: string
}

export interface ProviderHosts {
  readonly production: ApiBases
  readonly test: ApiBases
  /** Host of the accelerator's own API. */
  readonly accelerator: string
  /** Host that answers everything else in production. */
  readonly community: string
  /** Host of the chat's API. */
  readonly chat: string
  /** Host that passes questions on to WeChat's API for logins. */
  readonly weChat: string
  readonly pictures: string
  /** Host that takes reports of crashes. */
  readonly monitor: string
  /** Hosts whose front page shows that the internet can be reached. */
  readonly probes: readonly string[]
}

/**
 * Every host that the application talks to on its own account. Each stands directly below the
 * provider's domain, so that one certificate covers all and cookies can be shared among them.
 */
export function providerHosts(domain: string): ProviderHosts {
  const accelerator = `acc.${domain}`
  return {
    production: {
      api: `https://${accelerator}`,
      web: `https://web.${domain}`,
      socket: `wss://socket.${domain}`,
      data: `https://data.${domain}`,
    },
    test: {
      api: `https://test-api.${domain}`,
      web: `https://test-web.${domain}`,
      socket: `wss://test-socket.${domain}`,
      data: `https://test-api.${domain}`,
    },
    accelerator,
    community: `api.${domain}`,
    chat: `chat.${domain}`,
    weChat: `wechat.${domain}`,
    pictures: `img.${domain}`,
    monitor: `monitor.${domain}`,
    probes: [1, 2, 3, 4, 5, 6].map((number) => `probe${number}.${domain}`),
  }
}

/** Whether a host is this domain or stands below it. */
export function isWithin(host: string, domain: string): boolean {
  const name = host.toLowerCase()
  return name === domain || name.endsWith(`.${domain}`)
}
