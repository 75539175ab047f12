/*
 * Posts crash events as JSON to a server named by the application. initialize has to come before
 * capture, and the last source given counts; source and client belong to one session.
 */
import { HttpClient } from '#device/http/HttpClient.ts'
import type { ServiceFactory } from '#device/Phone.ts'

const patience = 30_000

/** Posts reports to the place that the data source name tells: "https://KEY@HOST/PROJECT". */
export const crashReports: ServiceFactory<'crashReports'> = ({ provider }, session) => {
  const client = new HttpClient(provider)
  session.onEnd(() => {
    client.close()
  })
  let source: URL | undefined

  return {
    initialize({ dsn }) {
      // A name that doesn't parse throws here and leaves the earlier source in place.
      source = new URL(dsn)
    },

    async capture(event) {
      if (!source) throw new Error('Nobody said where reports go')
      // With key k, host h and project 7, pathname is "/7", so the report goes to "/api/7/store/"
      // on h.
      const { username, host, pathname } = source
      // The size sent along counts bytes, not characters.
      const bytes = Buffer.from(JSON.stringify(event))
      const { head, body } = await client.send(
        {
          method: 'POST',
          url: `https://${host}/api${pathname}/store/`,
          headers: [
            ['Content-Type', 'application/json'],
            ['X-Sentry-Auth', `Sentry sentry_version=7, sentry_key=${username}`],
          ],
        },
        { size: bytes.length, pieces: () => [bytes] },
        { signal: AbortSignal.timeout(patience), sent() {} },
      )
      body?.resume()
      if (head.status !== 200) throw new Error(`The report was refused with status ${head.status}`)
    },
  }
}
