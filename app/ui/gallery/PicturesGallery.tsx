/*
 * Shows how pictures are loaded, shaped and replaced when they fail, and drawings that follow a
 * value or run in a loop. The picture samples take their addresses from one helper, which asks for
 * the host while rendering. Two of those addresses, icon and gone, are used again and again, so
 * that samples differ in the property shown and not in the picture.
 */
import type { CSSProperties } from 'react'
import { hosts } from '#app/platform/surroundings.ts'
import { Exhibit, Specimen } from '#app/ui/gallery/Exhibit.tsx'
import { BrimloImage } from '#app/ui/images/BrimloImage.tsx'
import { CurvedLinearGradient } from '#app/ui/images/CurvedLinearGradient.ts'
import { ProgressiveImage } from '#app/ui/images/ProgressiveImage.tsx'

/**
 * Being positioned, it is what the caption's absolute position refers to, and clipping cuts both
 * picture and caption to the rounded corners.
 */
const cover: CSSProperties = { position: 'relative', overflow: 'clip', borderRadius: 8 }
/**
 * Held to the left, right and bottom edges, with its height left to the content. The 40px above
 * the text give the gradient room to fade before the words begin.
 */
const caption: CSSProperties = {
  position: 'absolute',
  inset: 'auto 0 0',
  padding: '40px 12px 12px',
  font: 'var(--medium16)',
  color: 'white',
  background: CurvedLinearGradient,
}
const edge = { width: 2, color: 'var(--colorBorderStrong)' }
/**
 * Drawn for both volume and sun, which makes eight samples. The key joins the drawing and the
 * value, because the value alone would occur twice.
 */
const values = [0, 0.3, 0.6, 1]

export function PicturesGallery() {
  // Takes a path without its ending: 'icon/20101' becomes /game/icon/20101.png on the pictures
  // host.
  const picture = (path: string) => `https://${hosts().pictures}/game/${path}.png`
  const icon = picture('icon/20101')
  // Used where loading is expected to fail, for the backup address and for the placeholders.
  const gone = picture('gone')
  // The dark and backup addresses are added behind a #, a part that browsers do not send to the
  // host, so the main address stays valid by itself. The failures are shown at 15, 40 and 64
  // pixels to compare the placeholder at different sizes. The looping drawings get a duration in
  // place of a value.
  return (
    <>
      <Exhibit title="封面">
        <div style={cover}>
          <BrimloImage
            src={picture('cover/20101')}
            alt="游戏封面"
            fit="cover"
            style={{ width: '100%', aspectRatio: 1.875 }}
          />
          <div style={caption}>渐渐变暗的边缘让文字清晰</div>
        </div>
      </Exhibit>
      <Exhibit title="形状" inRows>
        <Specimen label="直角">
          <BrimloImage src={icon} width={64} height={64} />
        </Specimen>
        <Specimen label="圆角描边">
          <BrimloImage src={icon} width={64} height={64} borderRadius={12} border={edge} />
        </Specimen>
        <Specimen label="圆形">
          <BrimloImage src={icon} width={64} height={64} borderRadius="50%" stopAnimation />
        </Specimen>
        <Specimen label="着色">
          <BrimloImage src={icon} width={64} height={64} color="var(--colorIconDisabled)" />
        </Specimen>
      </Exhibit>
      <Exhibit title="地址" inRows>
        <Specimen label="随主题换图">
          <BrimloImage
            src={`${icon}#dark_url=${picture('icon/20102')}`}
            width={64}
            height={64}
            borderRadius={12}
          />
        </Specimen>
        <Specimen label="备用地址">
          <BrimloImage
            src={`${gone}#backup_url=${icon}`}
            width={64}
            height={64}
            borderRadius={12}
          />
        </Specimen>
      </Exhibit>
      <Exhibit title="加载失败" inRows>
        {[15, 40, 64].map((size) => (
          <Specimen key={size} label={size}>
            <BrimloImage src={gone} width={size} height={size} />
          </Specimen>
        ))}
        <Specimen label="自定底色">
          <BrimloImage src="" width={96} height={64} placeholderColor="var(--colorBgChatBubble)" />
        </Specimen>
      </Exhibit>
      <Exhibit title="随数值变化" inRows>
        {(['volume', 'sun'] as const).flatMap((drawing) =>
          values.map((value) => (
            <Specimen key={`${drawing}${value}`} label={value}>
              <ProgressiveImage drawing={drawing} value={value} />
            </Specimen>
          )),
        )}
      </Exhibit>
      <Exhibit title="循环" inRows>
        <Specimen label="loading">
          <ProgressiveImage drawing="loading" duration={1500} />
        </Specimen>
        <Specimen label="arrow">
          <ProgressiveImage drawing="arrow" duration={5994} />
        </Specimen>
      </Exhibit>
    </>
  )
}
