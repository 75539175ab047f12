import { PlainAnswer } from '#sandbox/answers.ts'
import { games } from '#sandbox/content/games.ts'
import type { Endpoint, FeatureFactory } from '#sandbox/Feature.ts'

/** Drawn at their first request. */
const drawn = new Map<string, Promise<Uint8Array>>()

export const pictures: FeatureFactory = () => ({
  'GET /game/icon/*': gamePicture(256, 256),
  'GET /game/cover/*': gamePicture(640, 360),
  'GET /badge/free.svg': badge(
    34,
    20,
    '<path fill="#ff5a36" d="M4 0H28A6 6 0 0 1 34 6V16A4 4 0 0 1 30 20H6A6 6 0 0 1 0 14V4A4 4 0 0 1 4 0Z"/><text x="17" y="14.5" fill="#fff" font-family="sans-serif" font-size="12" font-weight="600" text-anchor="middle">限免</text>',
  ),
  'GET /badge/vip.svg': badge(
    14,
    14,
    '<circle cx="7" cy="7" r="7" fill="#e8b35a"/><path fill="none" stroke="#4f2d0e" stroke-width="1.8" stroke-linecap="round" stroke-linejoin="round" d="M3.8 4.6L7 10L10.2 4.6"/>',
  ),
})

function badge(width: number, height: number, drawing: string): Endpoint {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${drawing}</svg>`
  return { open: true, handle: () => new PlainAnswer(200, svg, pictureHeaders('image/svg+xml')) }
}

function pictureHeaders(type: string) {
  return {
    'content-type': type,
    'cache-control': 'public, max-age=604800',
    'access-control-allow-origin': '*',
  }
}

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
      return new PlainAnswer(200, await png, pictureHeaders('image/png'))
    },
  }
}
