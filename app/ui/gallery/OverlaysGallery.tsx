/*
 * Shows what appears over a page: alerts, short notices and popups. Three records map a label to a
 * function that opens something, and Openers turns them into buttons, passing the view context and
 * the pressed element. Below them the bodies of an alert and of notices are drawn straight into
 * the page, so that their looks can be compared without opening anything.
 */
import { wait } from '#app/arch/wait.ts'
import { Exhibit } from '#app/ui/gallery/Exhibit.tsx'
import { type Open, Openers } from '#app/ui/gallery/Openers.tsx'
import styles from '#app/ui/gallery/OverlaysGallery.module.css'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { icons } from '#app/ui/icons/icons.ts'
import { TextController } from '#app/ui/input/TextController.ts'
import { BottomPopupButton } from '#app/ui/overlay/BottomPopupButton.tsx'
import { BrimloAlert } from '#app/ui/overlay/BrimloAlert.tsx'
import { BrimloAlertBody } from '#app/ui/overlay/BrimloAlertBody.tsx'
import { LoadingBox } from '#app/ui/overlay/LoadingView.tsx'
import { showPopupWindow } from '#app/ui/overlay/showPopupWindow.tsx'
import { ToastBox } from '#app/ui/overlay/ToastBox.tsx'
import { toast } from '#app/ui/overlay/toast.tsx'

const alerts: Record<string, Open> = {
  确认: async (context) => {
    // Waits until the alert is gone. The confirm button closes it with true, and anything falsy
    // counts as having stayed.
    const isSure = await BrimloAlert.show('退出登录', {
      context,
      contentWidget: '退出后将停止正在进行的加速',
      cancelText: '取消',
      confirmText: '退出',
      onConfirm: (close) => close(true),
    })
    // Not waited for, as nothing here depends on when the notice ends.
    void toast.show(isSure ? '已退出' : '没有退出')
  },
  危险操作: (context) =>
    BrimloAlert.show('删除评论', {
      context,
      contentWidget: '删除后该评论将无法恢复，且其他人将无法查看',
      cancelText: '取消',
      confirmText: '删除',
      confirmActionRole: 'destructive',
    }),
  输入: async (context) => {
    // A new controller for each opening, so the input does not start with the name typed the last
    // time.
    const name = new TextController()
    const created = await BrimloAlert.show('新建收藏夹', {
      context,
      showInput: true,
      placeholder: '输入收藏夹标题',
      textEditingController: name,
      showCloseIcon: true,
      cancelText: '取消',
      confirmText: '新建',
      onConfirm: (close) => close(true),
    })
    // Needs both the confirmation and a name: confirming an empty input gives no notice, and
    // neither does leaving the alert after typing.
    if (created && name.text) void toast.success(`已新建“${name.text}”`)
  },
  头像: (context) =>
    BrimloAlert.showWithAvatar(
      <GlyphIcon icon={icons.logo} size={36} />,
      <p className={styles.conditions}>正文不少于 200 字，并配有图片</p>,
      { context, title: '请完善创作计划发布条件', confirmText: '我知道了' },
    ),
  // Opens the second without waiting for the first, to show what two alerts at once look like.
  连续两个: (context) => {
    void BrimloAlert.show('先打开的', { context, confirmText: '好' })
    void BrimloAlert.show('后打开的', { context, confirmText: '好' })
  },
}

/**
 * Notices need neither the context nor the button, and functions with fewer parameters still fit
 * the type Open. The loading one passes a function and not a running promise, so the work begins
 * when toast calls it.
 */
const notices: Record<string, Open> = {
  成功: () => toast.success('举报成功，我们将尽快受理'),
  失败: () => toast.error('网络异常，删除失败'),
  提醒: () => toast.warning('请先填写标题'),
  文字: () => toast.text('反馈成功，将为您优化推荐结果'),
  复制: () => toast.showAnimatedText(),
  加载: () => toast.withLoading(() => wait(2000)),
}

/**
 * The element passed in is the div that Openers puts around the button. The bubble wants the
 * button itself, so it takes the first child and falls back to the div. The panel is attached to
 * the div as a whole.
 */
const popups: Record<string, Open> = {
  气泡: (context, button) =>
    showPopupWindow(
      <div className={styles.bubble}>段位按赛季积分计算</div>,
      button.firstElementChild ?? button,
      context,
    ),
  下拉面板: (context, anchor) =>
    BrimloAlert.showAttach(<Orders />, { context, anchor, mask: 'below' }),
}

export function OverlaysGallery() {
  // The alert body is drawn without BrimloAlert, so its onClose has nothing to close and stays
  // empty. One of the notices has an icon and no text, to show that form as well.
  return (
    <>
      <Openers title="提示框" open={alerts} />
      <Openers title="轻提示" open={notices} />
      <Openers title="弹出" open={popups} />
      <Exhibit title="勋章">
        <BottomPopupButton popup={<Medals />} aria-label="勋章">
          <div className={styles.medal}>
            <GlyphIcon icon={icons.logo} size={20} />
          </div>
        </BottomPopupButton>
      </Exhibit>
      <Exhibit title="提示框的样子">
        <div className={styles.dimmed}>
          <BrimloAlertBody
            title="加入活动"
            contentWidget="输入房主设置的密码后即可参与"
            showInput
            placeholder="请输入密码"
            showCloseIcon
            cancelText="取消"
            confirmText="加入"
            onClose={() => {}}
          />
        </div>
      </Exhibit>
      <Exhibit title="轻提示的样子" inRows>
        <ToastBox>已复制</ToastBox>
        <ToastBox>反馈成功，将为您优化推荐结果，感谢支持</ToastBox>
        <ToastBox icon={<GlyphIcon icon={icons.toastSuccess} />}>操作成功</ToastBox>
        <ToastBox icon={<GlyphIcon icon={icons.toastWarning} />} />
        <ToastBox icon={<GlyphIcon icon={icons.toastError} />}>删除失败</ToastBox>
        <LoadingBox />
        <LoadingBox message="上传中..." />
      </Exhibit>
    </>
  )
}

/**
 * Content for the attached panel: the entries have no handlers, so tapping one chooses nothing.
 */
function Orders() {
  return (
    <ul className={styles.orders}>
      {['最新发布', '最多回复', '最近活跃'].map((order) => (
        <li key={order}>{order}</li>
      ))}
    </ul>
  )
}

/**
 * The content of the popup. It repeats the medal that serves as the popup's button, with the same
 * class and icon.
 */
function Medals() {
  return (
    <div className={styles.medals}>
      {['百日加速', '开荒先锋', '热心队友'].map((name) => (
        <div key={name}>
          <div className={styles.medal}>
            <GlyphIcon icon={icons.logo} size={20} />
          </div>
          {name}
        </div>
      ))}
    </div>
  )
}
