import type { ProviderHosts } from '#app/platform/hosts.ts'
import { Envelope } from '#sandbox/answers.ts'
import { accIdOf, games as catalogue, type Game } from '#sandbox/content/games.ts'
import type { FeatureFactory } from '#sandbox/Feature.ts'

interface Order {
  readonly key: string
  /** Players may choose it. */
  readonly desc?: string
  readonly games: readonly Game[]
}

const orders: readonly Order[] = [
  { key: 'hot', desc: '热门', games: catalogue },
  { key: 'new', desc: '最新', games: sorted((game) => game.released.getTime()) },
  { key: 'score', desc: '评分', games: sorted((game) => game.score) },
  { key: 'translate', games: catalogue.filter((game) => languageOf(game) !== undefined) },
]

const kinds = [...new Set(catalogue.flatMap((game) => game.kinds))]

export const games: FeatureFactory = ({ hosts }) => {
  const tell = (game: Game) => accGame(game, hosts)
  /** How often each word was looked for with success. */
  const searches = new Map(catalogue.slice(0, 8).map(({ name }, place) => [name, 80 - place * 9]))
  return {
    'GET /game/mobile/get_rank_list/'({ query }) {
      const order = orders.find(({ key }) => key === query.sort_type)
      const offset = Number(query.offset ?? 0)
      const limit = Number(query.limit ?? 30)
      return {
        list: (order?.games ?? catalogue).slice(offset, offset + limit).map(tell),
        filters: {
          sort_types: orders.flatMap(({ key, desc }) => (desc ? { key, desc } : [])),
        },
      }
    },

    'GET /game/mobile/get_game_detail_v2'({ query }) {
      const game = catalogue.find(({ id }) => String(id) === query.appid)
      return game ? tell(game) : new Envelope('failed', { msg: '没有找到这款游戏' })
    },

    'POST /proxy/mobile/get_local_game_list/'({ form }) {
      const installed = (form.data ?? '').split(',')
      const list = catalogue.filter(({ packageName }) => installed.includes(packageName)).map(tell)
      return { list, acc_game_num: catalogue.length, local_game_num: list.length }
    },

    'GET /proxy/mobile/search_game_v2/'({ query }) {
      const word = (query.q ?? '').trim().toLowerCase()
      const found = word === '' ? [] : search(word)
      if (found.length > 0) searches.set(word, (searches.get(word) ?? 0) + 1)
      return { games: found.map(tell) }
    },

    'GET /proxy/mobile/hot_search_keyword/': () => ({
      hot_words: [...searches]
        .sort(([, a], [, b]) => b - a)
        .slice(0, 8)
        .map(([word]) => word),
    }),
  }
}

function sorted(value: (game: Game) => number): readonly Game[] {
  return catalogue.toSorted((a, b) => value(b) - value(a))
}

/** Those that are called so come before those that only have to do with it. */
function search(word: string): readonly Game[] {
  const named = catalogue.filter(({ name }) => name.includes(word))
  const related = catalogue.filter((game) =>
    [...game.kinds, game.tagline, game.packageName].some((text) => text.includes(word)),
  )
  return [...new Set([...named, ...related])]
}

/** The language that its players need translated. */
function languageOf({ regions: [home] }: Game): string | undefined {
  return home?.language
}

/** A game as the accelerator's API tells it. */
function accGame(game: Game, hosts: ProviderHosts) {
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
      acc_id: accIdOf(game),
      region_list: game.regions.map(({ id, name }) => ({ region_id: id, region_name: name })),
      show: 1,
      is_free: game.isFree ? 1 : 0,
      name_cn: game.name,
      appid: game.id,
      free_url: game.isFree ? `https://${hosts.pictures}/badge/free.svg` : undefined,
      default_region_name: home?.name,
      default_region_id: home?.id,
    },
    head_image: cover,
    icon,
    support_translate_language: languageOf(game),
  }
}
