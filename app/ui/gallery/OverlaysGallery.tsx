import { type ReactNode, useRef } from 'react'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { BrimloButton } from '#app/ui/buttons/BrimloButton.tsx'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { icons } from '#app/ui/icons/icons.ts'
import { AvatarAlertBody } from '#app/ui/overlay/AvatarAlertBody.tsx'
import { BottomPopupButton } from '#app/ui/overlay/BottomPopupButton.tsx'
import { BrimloAlert } from '#app/ui/overlay/BrimloAlert.tsx'
import { BrimloAlertBody } from '#app/ui/overlay/BrimloAlertBody.tsx'
import { LoadingBox } from '#app/ui/overlay/LoadingView.tsx'
import { showPopupWindow } from '#app/ui/overlay/showPopupWindow.tsx'
import { ToastBox } from '#app/ui/overlay/ToastBox.tsx'
import { toast } from '#app/ui/overlay/toast.tsx'

const row = { display: 'flex', flexWrap: 'wrap', alignItems: 'center', gap: 12 } as const
/** Something for the cards to blur. */
const behind = {
  display: 'grid',
  justifyItems: 'center',
  gap: 44,
  padding: '40px 0',
  margin: '0 -16px',
  background:
    'repeating-linear-gradient(120deg, var(--gradientBlue0) 0 40px, var(--colorBgPage) 0 80px)',
}
const wait = (time: number) => () => new Promise((resolve) => setTimeout(resolve, time))
const nothing = () => {}

export function OverlaysGallery() {
  const context = useViewContext()
  const ask = async () => {
    const isSure = await BrimloAlert.show('删除评论', {
      context,
      contentWidget: '删除后该评论将无法恢复，且其他人将无法查看',
      cancelText: '取消',
      confirmText: '删除',
      confirmActionRole: 'destructive',
      onConfirm: (close) => close(true),
    })
    void toast.show(isSure ? '已删除' : '已保留')
  }
  const name = () =>
    BrimloAlert.show('新建收藏夹', {
      context,
      showInput: true,
      placeholder: '输入收藏夹标题',
      cancelText: '取消',
      confirmText: '新建',
    })
  return (
    <>
      <section style={row}>
        <Opener open={ask}>提示框</Opener>
        <Opener open={name}>输入框</Opener>
        <Opener open={() => toast.success('举报成功，我们将尽快受理')}>成功</Opener>
        <Opener open={() => toast.text('反馈成功，将为您优化推荐结果')}>文本</Opener>
        <Opener open={() => toast.showAnimatedText()}>复制</Opener>
        <Opener open={() => toast.withLoading(wait(2000))}>加载</Opener>
        <Opener open={(anchor) => showPopupWindow(<Legend />, anchor, context)}>气泡</Opener>
        <Opener open={(anchor) => BrimloAlert.showAttach(<Panel />, { anchor, mask: 'below' })}>
          下拉面板
        </Opener>
        <BottomPopupButton popup={<Panel />}>勋章墙</BottomPopupButton>
      </section>
      <section style={behind}>
        <BrimloAlertBody
          title="提示"
          contentWidget="该功能需要登录使用"
          cancelText="取消"
          confirmText="去登录"
          showCloseIcon
          onClose={nothing}
        />
        <BrimloAlertBody
          title="加入活动"
          contentWidget="输入房主设置的密码后即可参与"
          showInput
          placeholder="请输入密码"
          cancelText="取消"
          confirmText="退出"
          confirmActionRole="destructive"
          onClose={nothing}
        />
        <AvatarAlertBody
          avatar={<GlyphIcon icon={icons.logo} size={36} />}
          title="请完善创作计划发布条件"
          confirmText="我知道了"
          onClose={nothing}
        >
          <p style={{ textAlign: 'center', margin: '12px 0 0' }}>正文不少于 200 字</p>
        </AvatarAlertBody>
      </section>
      <section style={row}>
        <ToastBox>已复制</ToastBox>
        <ToastBox>反馈成功，将为您优化推荐结果，感谢支持</ToastBox>
        <ToastBox icon={<GlyphIcon icon={icons.toastSuccess} />}>操作成功</ToastBox>
        <ToastBox icon={<GlyphIcon icon={icons.toastWarning} />} />
        <ToastBox icon={<GlyphIcon icon={icons.toastError} />}>网络异常，删除失败</ToastBox>
        <LoadingBox />
        <LoadingBox message="上传中..." />
      </section>
    </>
  )
}

function Opener(props: { open: (anchor: Element) => unknown; children: ReactNode }) {
  const element = useRef<HTMLDivElement>(null)
  return (
    <div ref={element}>
      <BrimloButton
        variant="weak"
        size="s36"
        padding="0 12px"
        onPressed={() => element.current && props.open(element.current)}
      >
        {props.children}
      </BrimloButton>
    </div>
  )
}

function Panel() {
  return (
    <div
      style={{
        padding: 24,
        background: 'var(--colorBgPage)',
        width: '100cqw',
        boxSizing: 'border-box',
      }}
    >
      最新发布
    </div>
  )
}

function Legend() {
  return (
    <div
      style={{ padding: 12, color: 'white', background: 'rgb(35 35 35 / 0.95)', borderRadius: 8 }}
    >
      段位按赛季积分计算
    </div>
  )
}
