import { BrimloButton } from '#app/ui/buttons/BrimloButton.tsx'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { icons } from '#app/ui/icons/icons.ts'
import { BrimloInkWell } from '#app/ui/ink/BrimloInkWell.tsx'

const row = { display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: 8 } as const
const column = { display: 'grid', gap: 8 }
const columns = { display: 'grid', gridTemplateColumns: 'repeat(3, 1fr)', gap: 8 }
const variants = ['filled', 'gradient', 'weak', 'outlined', 'correct'] as const
const blue = 'linear-gradient(90deg, var(--gradientBlue0), var(--gradientBlue1))'

export function ButtonsGallery() {
  return (
    <>
      {variants.map((variant) => (
        <section key={variant} style={column}>
          <BrimloButton variant={variant} size="s44">
            立即加速
          </BrimloButton>
          <div style={columns}>
            {(['s42', 's40', 's36', 's32', 's30'] as const).map((size) => (
              <BrimloButton key={size} variant={variant} size={size}>
                关注
              </BrimloButton>
            ))}
            <BrimloButton variant={variant} size="s30" disabled>
              不可用
            </BrimloButton>
          </div>
          <div style={row}>
            <BrimloButton variant={variant} size="s24">
              进入
            </BrimloButton>
            <BrimloButton variant={variant} size="s20">
              领取
            </BrimloButton>
            <BrimloButton variant={variant} size="content" padding="4px 10px">
              随内容大小
            </BrimloButton>
          </div>
        </section>
      ))}
      <section style={column}>
        <BrimloButton variant="gradient" size="s44" gradient={blue} flowLight>
          流光
        </BrimloButton>
        <BrimloButton
          variant="weak"
          size="s44"
          leading={<GlyphIcon icon={icons.follow} size={16} />}
          trailing={<GlyphIcon icon={icons.optionMark} size={8} />}
        >
          <span style={{ margin: '0 4px' }}>加入心愿单</span>
        </BrimloButton>
      </section>
      <section>
        <BrimloInkWell role="link" borderRadius={8} onTap={() => {}}>
          <div style={{ ...row, padding: 12, background: 'var(--colorBgSubtle)' }}>
            <span style={{ flex: 1 }}>整行可以点，按钮归按钮</span>
            <BrimloButton variant="filled" size="s24">
              关注
            </BrimloButton>
          </div>
        </BrimloInkWell>
      </section>
    </>
  )
}
