import type { CSSProperties } from 'react'
import { hosts } from '#app/platform/surroundings.ts'
import { BrimloImage } from '#app/ui/images/BrimloImage.tsx'
import { CurvedLinearGradient } from '#app/ui/images/CurvedLinearGradient.ts'
import { ProgressiveImage } from '#app/ui/images/ProgressiveImage.tsx'

const row: CSSProperties = { display: 'flex', flexWrap: 'wrap', gap: 12, alignItems: 'center' }
const scrim: CSSProperties = {
  position: 'absolute',
  inset: 'auto 0 -20px',
  height: 82,
  background: CurvedLinearGradient,
}
const edge = { width: 2, color: 'var(--colorBorderStrong)' }

export function PicturesGallery() {
  const picture = (path: string) => `https://${hosts().pictures}/game/${path}.png`
  const icon = picture('icon/20101')
  return (
    <>
      <section style={{ position: 'relative', overflow: 'clip', borderRadius: 8 }}>
        <BrimloImage
          src={picture('cover/20101')}
          alt="游戏封面"
          fit="cover"
          style={{ width: '100%', aspectRatio: 1.875 }}
        />
        <div style={scrim} />
      </section>
      <section style={row}>
        <BrimloImage src={icon} width={64} height={64} />
        <BrimloImage src={icon} width={64} height={64} borderRadius={12} border={edge} />
        <BrimloImage
          src={icon}
          width={64}
          height={64}
          borderRadius="50%"
          border={edge}
          stopAnimation
        />
        <BrimloImage src={`${icon}#dark_url=${picture('icon/20102')}`} width={64} height={64} />
        <BrimloImage src={`${picture('gone')}#backup_url=${icon}`} width={64} height={64} />
      </section>
      <section style={row}>
        {[15, 40, 64].map((size) => (
          <BrimloImage key={size} src={picture('gone')} width={size} height={size} />
        ))}
        <BrimloImage src="" width={96} height={64} borderRadius={5} />
        <BrimloImage src="" width={64} height={64} placeholderColor="var(--colorStatusSuccess)" />
      </section>
      <section style={row}>
        <ProgressiveImage drawing="loading" duration={1500} />
        <ProgressiveImage drawing="arrow" duration={5994} size={18} />
        {[0, 0.3, 0.6, 1].map((value) => (
          <ProgressiveImage key={value} drawing="volume" value={value} />
        ))}
        {[0, 0.3, 0.6, 1].map((value) => (
          <ProgressiveImage key={value} drawing="sun" value={value} />
        ))}
      </section>
    </>
  )
}
