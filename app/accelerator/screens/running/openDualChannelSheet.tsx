/*
 * Shows a bottom sheet with a fixed text about the dual-channel mode: openDualChannelSheet puts
 * Explanation into the sheet, and the close button in it shuts the sheet again.
 */
import styles from '#app/accelerator/screens/running/openDualChannelSheet.module.css'
import type { ViewContext } from '#app/arch/ViewContext.ts'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { GlyphIcon } from '#app/ui/icons/GlyphIcon.tsx'
import { accIcons } from '#app/ui/icons/icons.ts'
import { BrimloInkWell } from '#app/ui/ink/BrimloInkWell.tsx'
import { showBrimloBottomSheet } from '#app/ui/sheet/showBrimloBottomSheet.tsx'

/**
 * Both the heading and the label of the sheet, so the two can't drift apart.
 */
const title = '什么是双通道极速模式？'

/** Explains what it means to play over two networks at once. */
export async function openDualChannelSheet(context: ViewContext): Promise<void> {
  // The sheet brings no background of its own and leaves that to the article's class. It grows to
  // the container's height less 100 pixels: 700 in a container of 800.
  await showBrimloBottomSheet(context, <Explanation />, {
    label: title,
    backgroundColor: 'transparent',
    maxHeight: 'calc(100cqh - 100px)',
    bottomSafeArea: false,
  })
}

function Explanation() {
  // Taken inside the sheet, not passed down from the caller, because its close() has to shut this
  // sheet.
  const sheet = useViewContext()
  return (
    <article className={styles.sheet}>
      <header className={styles.header}>
        <h2>{title}</h2>
        <BrimloInkWell className={styles.close} onTap={() => sheet.close()} aria-label="关闭">
          <GlyphIcon icon={accIcons.close} size={20} />
        </BrimloInkWell>
      </header>
      <p>
        双通道极速模式是一种创新的网络加速技术，通过同时使用两条独立的网络通道来传输数据，大大提升了网络连接的稳定性和速度。
      </p>
      <p>当一条通道出现网络波动或延迟时，另一条通道可以无缝接管，确保游戏体验的流畅性。</p>
      <hr />
      <h3>双通道极速模式的优点：</h3>
      <p>1. 更高的网络稳定性：双通道备份机制，有效减少网络波动对游戏的影响。</p>
      <p>2. 更低的延迟表现：在网络条件较差的环境下，仍能保持较低的延迟。</p>
      <h3>使用双通道极速模式需注意的：</h3>
      <p>1. 双通道模式会同时使用两条网络连接，请确保您的设备有足够的网络资源。</p>
      <p>2. 在网络环境较好的情况下，建议使用单通道模式以节省设备资源。</p>
      <p>开启双通道模式后会消耗少量数据流量。对此可能产生的资费，根据您的手机运营商而定。</p>
    </article>
  )
}
