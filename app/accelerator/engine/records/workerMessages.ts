import { AccGameItem } from '#app/accelerator/engine/records/AccGameItem.ts'
import { DomainAndRouteResult } from '#app/accelerator/engine/records/DomainAndRouteResult.ts'
import { GatewayConfig } from '#app/accelerator/engine/records/GatewayConfig.ts'
import {
  int,
  list,
  one,
  strictFlag,
  strictInt,
  strictText,
  text,
} from '#app/arch/records/fields.ts'
import { record } from '#app/arch/records/record.ts'

/** The tunnel's last second. */
export class GatewayStatistics extends record({
  /** Percent. */
  latestSecondHopLoss: int('latest_second_hop_loss'),
  overallEnhancement: int('overall_enhancement'),
  /** Milliseconds; absent when nothing came back. */
  latestSecondHopPing: int('latest_second_hop_ping'),
}) {}

/** Where a game's traffic went. */
export class GatewayRouteData extends record({
  ipList: list('ip_list', text).or([]),
  domainList: list('domain_list', text).or([]),
}) {}

export class GatewayNetworkStatisticsOnStop extends record({
  averagePing: int('average_ping'),
  loss: int('loss'),
  /** Milliseconds. */
  sessionDuration: int('session_duration'),
  /** Traffic, as the worker counts it. */
  discharge: int('discharge'),
}) {}

export class RespondStop extends record({
  skipNotify: strictFlag('skipNotify').must(),
  statistics: one('statistics', () => GatewayNetworkStatisticsOnStop),
  routeData: one('routeData', () => GatewayRouteData),
}) {}

/** Left with the worker, so that a restarted application can take a session over. */
export class BackgroundStates extends record({
  domainAndRoute: one('domainAndRoute', () => DomainAndRouteResult).must(),
  game: one('game', () => AccGameItem).must(),
  config: one('config', () => GatewayConfig).must(),
  /** Milliseconds since 1970; the worker fills it in. */
  establishedAt: int('establishedAt').unreadable(undefined).writeNull(),
}) {}

export class LogToMain extends record({
  /** 1000 trace, 2000 debug, 3000 info, 4000 warning, 5000 error, 6000 fatal. */
  level: strictInt('level').must(),
  message: strictText('message').must(),
  stackTrace: strictText('stackTrace'),
}) {}
