import type { ProviderHosts } from '#app/platform/hosts.ts'
import { games as catalogue, type Game } from '#sandbox/content/games.ts'
import type { FeatureFactory } from '#sandbox/Feature.ts'

const orders: readonly { key: string; desc: string; games: readonly Game[] }[] = [
  { key: 'hot', desc: '热门', games: catalogue },
  { key: 'new', desc: '最新', games: sorted((game) => game.released.getTime()) },
  { key: 'score', desc: '评分', games: sorted((game) => game.score) },
]

const kinds = [...new Set(catalogue.flatMap((game) => game.kinds))]

export const games: FeatureFactory = ({ hosts }) => ({
  'GET /game/mobile/get_rank_list/': {
    open: true,
    handle({ query }) {
      const order = orders.find(({ key }) => key === query.sort_type)
      const offset = Number(query.offset ?? 0)
      const limit = Number(query.limit ?? 30)
      return {
        list: (order?.games ?? catalogue)
          .slice(offset, offset + limit)
          .map((game) => accGame(game, hosts)),
        filters: {
          sort_types: orders.map(({ key, desc }) => ({ key, desc })),
        },
      }
    },
  },
})

function sorted(value: (game: Game) => number): readonly Game[] {
  return catalogue.toSorted((a, b) => value(b) - value(a))
}

/** A game as the accelerator's API tells it. */
export function accGame(game: Game, hosts: ProviderHosts) {
  const icon = `https://${hosts.pictures}/game/icon/${game.id}.png`
  const cover = `https://${hosts.pictures}/game/cover/${game.id}.png`
  const score = game.score.toFixed(1)
  const [home] = game.regions
  return {
    is_release: 1,
    name: game.name,
    video_thumb: cover,
    tags: game.kinds.map((name) => ({ highlight: 0, id: kinds.indexOf(name) + 1, name })),
    score,
    score_new: score,
    appid: game.id,
    bundle_id: game.packageName,
    android_packages: [
      {
        description: game.tagline,
        apk_version: '1.0.0',
        version: 100,
        apk_size: `${game.megabytes}MB`,
        icon,
        name: game.packageName,
      },
    ],
    acc_info: {
      acc_id: String(game.id + 50_000),
      region_list: game.regions.map(({ id, name }) => ({ region_id: id, region_name: name })),
      show: 1,
      is_free: 0,
      name_cn: game.name,
      appid: game.id,
      default_region_id: home?.id,
      default_region_name: home?.name,
    },
    head_image: cover,
    icon,
  }
}
