import type { IncomingMessage, ServerResponse } from 'node:http'
import { pipeline } from 'node:stream/promises'
import { HttpClient } from '#device/http/HttpClient.ts'
import { findHeader } from '#device/http/headers.ts'
import type { Phone } from '#device/Phone.ts'

const asked = ['range', 'if-range', 'if-none-match', 'if-modified-since'] as const
const told =
  /^(accept-ranges|cache-control|content-(length|range|type)|etag|expires|last-modified)$/i
const media = /^(image|video|audio)\//

/**
 * Hands pictures, videos and sounds of the network to the application's page, fetched as the phone
 * fetches everything. The headers `access` let the page read their bytes, which strangers' servers
 * seldom allow.
 */
export function mediaRelay(phone: Phone, access: Readonly<Record<string, string>>) {
  const client = new HttpClient(phone.provider)

  return async (url: string, request: IncomingMessage, response: ServerResponse): Promise<void> => {
    const cancel = new AbortController()
    response.once('close', () => {
      cancel.abort()
    })
    try {
      if (!phone.owner.online) throw new Error('The phone has no network')
      const headers = asked.flatMap((name): [string, string][] => {
        const value = request.headers[name]
        return value === undefined ? [] : [[name, String(value)]]
      })
      const { head, body } = await client.send(
        {
          method: 'GET',
          url,
          headers: [['accept-encoding', 'identity'], ...headers],
          connectTimeout: 10_000,
          receiveTimeout: 30_000,
        },
        undefined,
        { signal: cancel.signal, sent: () => {} },
      )
      const isMedia = media.test(findHeader(head.headers, 'content-type') ?? '')
      if (head.status < 300 && !isMedia) throw new Error('Neither picture, video nor sound')
      response.writeHead(head.status, [
        ...head.headers.filter(([name]) => told.test(name)).flat(),
        ...Object.entries(access).flat(),
      ])
      if (body) await pipeline(body, response)
      else response.end()
    } catch {
      // The page sees a picture that doesn't load, and shows what it shows then.
      if (response.headersSent) response.destroy()
      else response.writeHead(502).end()
    }
  }
}
