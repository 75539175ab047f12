/*
 * Sends the same request through the application's client and then bare, and keeps what the first
 * takes longer. The platform must be connected before the services start, and these before the
 * client is used.
 */
import { brimloApiClient } from '#app/http/clients.ts'
import { sendRequest } from '#app/http/sendRequest.ts'
import { connectPlatform, platform } from '#app/platform/platform.ts'
import { openSocket } from '#app/platform/socketTransport.ts'
import { startTestServices } from '#app/services/startTestServices.ts'
import { median } from './median.ts'

const rounds = 200

/** Milliseconds that a request of the application takes beyond a bare one and three calls. */
export async function measure(address: string): Promise<number> {
  connectPlatform(await openSocket(address))
  await startTestServices()
  const url = brimloApiClient.resolve('/bench/')
  const differences: number[] = []
  for (let round = 0; round < rounds; round++) {
    const start = performance.now()
    const answer = await brimloApiClient.requestResponse('GET', url.href)
    // A failed request would count as a quick one.
    if (!answer.ok) throw answer.error
    const middle = performance.now()
    for (let call = 0; call < 3; call++) await platform.info.provider()
    const headers = new Headers()
    await sendRequest({ method: 'GET', url, headers, body: undefined, options: {} })
    // 5 ms through the client and 4.2 for the calls and the bare request give 0.8. A single round
    // can fall below zero; the median evens that out.
    differences.push(middle - start - (performance.now() - middle))
  }
  return median(differences)
}
