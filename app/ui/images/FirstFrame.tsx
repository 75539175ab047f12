import { type CanvasHTMLAttributes, useCallback } from 'react'
import { useLatest } from '#app/arch/useLatest.ts'

/** A picture that stands still, even if its file holds an animation. */
export function FirstFrame(
  props: CanvasHTMLAttributes<HTMLCanvasElement> & {
    address: string
    width: number | undefined
    height: number | undefined
    onError: () => void
  },
) {
  const { address, width = 0, height = 0, onError, ...attributes } = props
  const failed = useLatest(onError)
  const load = useCallback(
    (canvas: HTMLCanvasElement | null) => {
      if (!canvas) return
      const image = new Image()
      const show = () => {
        draw(image, canvas, Math.max(width / image.naturalWidth, height / image.naturalHeight))
        delete canvas.dataset.loading
      }
      image.onload = show
      image.onerror = () => failed.current()
      image.src = address
      if (image.naturalWidth > 0) show()
      else canvas.dataset.loading = ''
    },
    [address, width, height, failed],
  )
  return <canvas {...attributes} ref={load} width={0} height={0} />
}

/** Draws no more pixels than the screen can show; a picture without a size keeps its own. */
function draw(image: HTMLImageElement, canvas: HTMLCanvasElement, size: number): void {
  const scale = size > 0 ? Math.min(1, size * devicePixelRatio) : 1
  canvas.width = Math.ceil(image.naturalWidth * scale)
  canvas.height = Math.ceil(image.naturalHeight * scale)
  const context = canvas.getContext('2d')
  if (!context) return
  context.imageSmoothingQuality = 'high'
  // An animated picture gives its first frame here, whichever it shows.
  context.drawImage(image, 0, 0, canvas.width, canvas.height)
}
