/*
 * Sends a session's closing statistics and its route data to the provider. Both functions take the
 * ids from the session's config and treat an answer other than 'ok' like a failed request: it is
 * thrown, caught and logged, so callers aren't told.
 */
import { postReportRouteData, stopAcc } from '#app/accelerator/engine/data/accRepository.ts'
import type { GatewayConfig } from '#app/accelerator/engine/records/GatewayConfig.ts'
import type {
  GatewayNetworkStatisticsOnStop,
  GatewayRouteData,
} from '#app/accelerator/engine/records/workerMessages.ts'
import { unwrap } from '#app/arch/Either.ts'
import { logger } from '#app/arch/logger.ts'

/** Tells the provider how a session went. Never fails. */
export async function reportNetworkStatistics(
  { accId, sessionId }: GatewayConfig,
  statistics: GatewayNetworkStatisticsOnStop,
): Promise<void> {
  logger.t(`Reporting network statistics on stop: ${statistics}`)
  // Statistics without a discharge or duration are still sent, as '' and 0.
  const { discharge = '', sessionDuration = 0 } = statistics
  try {
    const answer = unwrap(await stopAcc(accId, String(discharge), sessionDuration, sessionId))
    if (answer.status !== 'ok') throw new Error('停止加速失败')
    logger.t(`Network statistics for session ${sessionId} reported successfully`)
  } catch (error) {
    logger.e('Network statistics were not reported', error)
  }
}

/** Tells the provider where a game's traffic went. Never fails. */
export async function didReportRouteData(
  { accId, sessionId }: GatewayConfig,
  routeData: GatewayRouteData,
): Promise<void> {
  logger.t(`Reporting route data: ${routeData}`)
  try {
    // The request takes accId and the route data; the session id serves the log alone here.
    const answer = unwrap(await postReportRouteData(accId, routeData))
    if (answer.status !== 'ok') throw new Error('上报路由数据失败')
    logger.t(`Route ${sessionId} reported successfully`)
  } catch (error) {
    logger.e('Route data was not reported', error)
  }
}
