import { logger } from '#app/arch/logger.ts'
import type { Interceptor } from '#app/http/ApiRequest.ts'

/** Notes every request and how it ended. Parameters, headers and bodies tell too much of the user. */
export const logTraffic: Interceptor = async (request, send) => {
  const { method, url } = request
  const what = `${method} ${url.origin}${url.pathname}`
  const start = performance.now()
  const took = () => `after ${Math.round(performance.now() - start)} ms`
  logger.i(what)
  try {
    const response = await send(request)
    logger.i(`${response.statusCode} ${what} ${took()}`)
    return response
  } catch (error) {
    logger.i(`Failed: ${what} ${took()}`, error)
    throw error
  }
}
