/*
 * Builds the paths under /game and the values that go with them.
 */
import { tryString } from '#app/arch/converters.ts'
import type { RouteValues } from '#app/arch/routes/BrimloRouteBase.ts'
import { always, type Id, ifSet, route } from '#app/arch/routes/route.ts'

export class GameModuleRoute extends route('/game') {}

/**
 * An appId of 570 is written as the text '570'. zSrcExtra stands in the fourth table, so it goes
 * to object and not into the query.
 */
export class GameDetailRoute extends route(
  '/detail',
  GameModuleRoute,
  {
    appId: always<Id>('app_id', tryString),
    gameType: always<string>('game_type'),
    platform: always<string>('platform'),
    zSrc: always<string>('z_src'),
    purchase: undefined,
  },
  { zSrcExtra: ifSet<RouteValues>('z_src_extra') },
) {}

/**
 * appId keeps the type it came with here, so a number stays a number. The title is a plain row and
 * can't be passed in.
 */
export class GameDlcRoute extends route('/detail/dlcs', GameModuleRoute, {
  appId: always<Id>('app_id'),
  title: '游戏',
  bundleDetails: always<boolean>('bundle_details'),
}) {}

/** Closes with `true` when a rating was saved. */
export class GameRatingRoute extends route('/detail/rating', GameModuleRoute, {
  score: always<number>('score', tryString),
  canRating: always<boolean>('can_rating', (can = false) => String(can)),
  name: always<string>('name'),
  appId: always<Id>('appid'),
  linkId: always<Id>('link_id'),
  appIcon: always<string>('app_icon'),
  text: always<string>('text'),
}) {}
