import { Worker } from 'node:worker_threads'
import { drawings } from '#sandbox/art/drawings.ts'
import { picture } from '#sandbox/art/picture.ts'

const waiting = new Map<number, (png: Uint8Array) => void>()
let lastId = 0

// A thread of its own: the phone, which times datagrams, shares this process.
const worker = new Worker(new URL('./pictureWorker.js', import.meta.url))
worker.on('message', ({ id, png }: { id: number; png: Uint8Array }) => {
  waiting.get(id)?.(png)
  waiting.delete(id)
})
worker.unref()

/**
 * Draws a game's picture as PNG. A drawing that the renderer can't cope with, such as a translucent
 * part outside the picture within a translucent group, ends the whole process: the test of the
 * pictures draws them all.
 */
export function renderPicture(
  art: keyof typeof drawings,
  width: number,
  height: number,
): Promise<Uint8Array> {
  return new Promise((resolve) => {
    const id = ++lastId
    waiting.set(id, resolve)
    worker.postMessage({ id, svg: picture(art, drawings[art], width, height) })
  })
}
