import { parentPort } from 'node:worker_threads'
import { renderAsync } from '@resvg/resvg-js'

// Plain JavaScript: a worker starts without the loader of the process around it.
parentPort?.on('message', async ({ id, svg }) => {
  const image = await renderAsync(svg, { font: { loadSystemFonts: false } })
  parentPort?.postMessage({ id, png: image.asPng() })
})
