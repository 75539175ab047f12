import { PlainAnswer } from '#sandbox/answers.ts'
import { games } from '#sandbox/content/games.ts'
import type { Endpoint, FeatureFactory } from '#sandbox/Feature.ts'

/** Drawn at their first request. */
const drawn = new Map<string, Promise<Uint8Array>>()

export const pictures: FeatureFactory = () => ({
  'GET /game/icon/*': gamePicture(256, 256),
  'GET /game/cover/*': gamePicture(640, 360),
})

function gamePicture(width: number, height: number): Endpoint {
  return {
    open: true,
    async handle({ path }) {
      const game = games.find(({ id }) => path.endsWith(`/${id}.png`))
      if (!game) return new PlainAnswer(404)
      let png = drawn.get(path)
      if (!png) {
        png = import('#sandbox/art/renderPicture.ts').then(({ renderPicture }) =>
          renderPicture(game.art, width, height),
        )
        drawn.set(path, png)
      }
      return new PlainAnswer(200, await png, {
        'content-type': 'image/png',
        'cache-control': 'public, max-age=604800',
        'access-control-allow-origin': '*',
      })
    },
  }
}
