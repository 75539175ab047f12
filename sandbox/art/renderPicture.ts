import { renderAsync } from '@resvg/resvg-js'
import { drawings } from '#sandbox/art/drawings.ts'
import { picture } from '#sandbox/art/picture.ts'

/**
 * Draws a game's picture as PNG, away from the main thread. A drawing that the renderer can't cope
 * with, such as a translucent part outside the picture within a translucent group, ends the whole
 * process: the test of the pictures draws them all.
 */
export async function renderPicture(
  art: keyof typeof drawings,
  width: number,
  height: number,
): Promise<Uint8Array> {
  const image = await renderAsync(picture(art, drawings[art], width, height), {
    font: { loadSystemFonts: false },
  })
  return image.asPng()
}
