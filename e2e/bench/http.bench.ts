/*
 * Sets up a provider, a phone that uses it and a socket between phone and page, then lets the page
 * do the timing. Everything runs on this machine, so the figure holds the application's own work
 * and no distant network. The page gets just the socket's address and finds the provider through
 * the phone.
 */
import { once } from 'node:events'
import { mkdtempSync, rmSync } from 'node:fs'
import type { AddressInfo } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { WebSocketServer } from 'ws'
import { Phone } from '#device/Phone.ts'
import { socketTransport } from '#device/socketTransport.ts'
import { startSandbox } from '#sandbox/startSandbox.ts'
import { withPage } from './browserBench.ts'
import type { Figure } from './run.ts'

/** The application in Chromium, its phone and the provider here: what signing and all that costs. */
export async function measure(): Promise<Figure[]> {
  const data = mkdtempSync(join(tmpdir(), 'phone-'))
  const sandbox = await startSandbox({ data: join(data, 'provider') })
  // Answers null without any work, so that the way there is measured and not the provider.
  sandbox.answer('GET', '/bench/', { open: true, handle: () => null })
  const phone = new Phone({ data, provider: sandbox.provider })
  const server = new WebSocketServer({ host: '127.0.0.1', port: 0, perMessageDeflate: false })
  server.on('connection', (socket) => phone.run(socketTransport(socket)))
  await once(server, 'listening')
  const address = `ws://127.0.0.1:${(server.address() as AddressInfo).port}`

  try {
    const ratio = await withPage((page) =>
      page.evaluate(async (address) => {
        const module: typeof import('./http.page.ts') = await import(
          '/e2e/bench/http.page.ts' as string
        )
        return module.measure(address)
      }, address),
    )
    const name = 'A request’s way to the provider, ms beyond a bare one and three contract calls'
    // Milliseconds here, not a quotient: 0.8 would pass and 1.2 would not.
    return [{ name, ratio, limit: 1 }]
  } finally {
    await phone.close()
    server.close()
    // `close` doesn't end connections that are open.
    for (const socket of server.clients) socket.terminate()
    await sandbox.close()
    rmSync(data, { recursive: true, force: true })
  }
}
