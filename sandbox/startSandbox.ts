import { once } from 'node:events'
import { createServer, type RequestListener, type Server } from 'node:http'
import { createServer as createSecureServer } from 'node:https'
import type { AddressInfo } from 'node:net'
import { providerHosts } from '#app/platform/hosts.ts'
import type { Login } from '#device/Owner.ts'
import type { Provider } from '#device/Phone.ts'
import { serverIdentity } from '#sandbox/certificate.ts'
import { games } from '#sandbox/content/games.ts'
import type { Endpoint, Handler } from '#sandbox/Feature.ts'
import type { Gateway } from '#sandbox/Gateway.ts'
import { startGateways } from '#sandbox/gateways.ts'
import { Router } from '#sandbox/Router.ts'
import { readRequest, type SandboxRequest } from '#sandbox/SandboxRequest.ts'
import { zKey } from '#sandbox/signature.ts'
import { testUser } from '#sandbox/users.ts'

const domain = 'brimlo.test'

/** How many requests the log holds; older ones make room. */
const logLength = 1000

/** A provider on this machine, reachable by nobody else. */
export interface Sandbox {
  readonly provider: Required<Provider>
  readonly login: Login
  /** Packages of games that a phone has from the start. */
  readonly apps: readonly string[]
  readonly gateways: readonly Gateway[]
  /** What was asked, oldest first. */
  readonly requests: readonly SandboxRequest[]
  /**
   * Changes one answer until the returned function is called. A mere handler leaves the checks of
   * the endpoint as they are; one that isn't there yet checks the signature.
   */
  answer(method: string, path: string, answer: Endpoint | Handler): () => void
  close(): Promise<void>
}

/** `data` is the folder in which the servers' certificate outlives a restart. */
export async function startSandbox({ data }: { data: string }): Promise<Sandbox> {
  const [{ secret, certificate }, gateways] = await Promise.all([
    serverIdentity(data, domain),
    startGateways(),
  ])
  const router = new Router({ hosts: providerHosts(domain), gateways })
  const requests: SandboxRequest[] = []

  const listener: RequestListener = async (incoming, outgoing) => {
    const request = await readRequest(incoming).catch(() => undefined)
    if (!request) return // The client has gone before it had finished.
    requests.push(request)
    if (requests.length > logLength) requests.shift()
    const { code, headers, body } = await router.answer(request)
    outgoing.writeHead(code, { ...headers, 'content-length': Buffer.byteLength(body) }).end(body)
  }
  const plain = createServer(listener)
  const secure = createSecureServer({ key: secret, cert: secret }, listener)
  const [http, https] = await Promise.all([listen(plain), listen(secure)])

  return {
    provider: { domain, local: { http, https }, certificate, sign: zKey },
    login: testUser,
    apps: games.filter(({ id }) => id % 8 === 0).map(({ packageName }) => packageName),
    gateways,
    requests,
    answer: (method, path, answer) => router.change(method, path, answer),
    async close() {
      for (const gateway of gateways) gateway.close()
      await Promise.all([plain, secure].map(stop))
    },
  }
}

async function listen(server: Server): Promise<number> {
  server.listen(0, '127.0.0.1')
  await once(server, 'listening')
  return (server.address() as AddressInfo).port
}

async function stop(server: Server): Promise<void> {
  const closed = once(server, 'close')
  server.close()
  server.closeAllConnections()
  await closed
}
