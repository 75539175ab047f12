import { useEffect, useRef } from 'react'
import styles from '#app/accelerator/screens/running/panels/BlurredPicture.module.css'
import { mediaAddress } from '#app/platform/surroundings.ts'

/** Of the small picture that is drawn; on the screen it is some four times as large. */
const width = 100
const height = 160
const blur = 12

/**
 * The dark glow of a picture that fills the box around it. It is blurred once: by CSS it would be
 * blurred anew in every frame in which something moves over it.
 */
export function BlurredPicture({ src, shown }: { src: string; shown: boolean }) {
  const picture = useRef<HTMLCanvasElement>(null)
  useEffect(() => {
    const image = new Image()
    image.onload = () => {
      const context = picture.current?.getContext('2d')
      if (!context) return
      // Its own edges would fade, so they lie outside.
      const scale = Math.max((width + 4 * blur) / image.width, (height + 4 * blur) / image.height)
      const size = [image.width * scale, image.height * scale] as const
      context.filter = `blur(${blur}px)`
      context.drawImage(image, (width - size[0]) / 2, (height - size[1]) / 2, ...size)
      context.filter = 'none'
      context.fillStyle = 'rgb(0 0 0 / 0.8)'
      context.fillRect(0, 0, width, height)
      context.canvas.dataset.drawn = ''
    }
    image.src = mediaAddress(src)
    return () => {
      image.onload = null
    }
  }, [src])
  return (
    <canvas
      ref={picture}
      className={styles.picture}
      width={width}
      height={height}
      data-shown={shown || undefined}
    />
  )
}
