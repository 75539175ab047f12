/*
 * Exhibits for scrolling: a long list of comments, a horizontal row of pictures, an empty list
 * that can still be refreshed, and the signs of loading. Rows are made up from their number, and
 * timed waits take the place of requests. In the comment list, refreshing and loading change a
 * length, the length decides the rows, and the buttons in the bar act on the same list through a
 * shared ScrollController.
 */
import { useState } from 'react'
import { wait } from '#app/arch/wait.ts'
import { hosts } from '#app/platform/surroundings.ts'
import { BrimloButton } from '#app/ui/buttons/BrimloButton.tsx'
import { Exhibit, Screen, Specimen } from '#app/ui/gallery/Exhibit.tsx'
import styles from '#app/ui/gallery/ScrollGallery.module.css'
import { BrimloImage } from '#app/ui/images/BrimloImage.tsx'
import { BrimloListRefresh } from '#app/ui/scroll/BrimloListRefresh.tsx'
import { BrimloRefresh } from '#app/ui/scroll/BrimloRefresh.tsx'
import { LoadingAnimation } from '#app/ui/scroll/LoadingAnimation.tsx'
import { Racer } from '#app/ui/scroll/Racer.tsx'
import { Rest } from '#app/ui/scroll/Rest.tsx'
import { Rows } from '#app/ui/scroll/Rows.tsx'
import { ScrollController } from '#app/ui/scroll/ScrollController.ts'
import { Scroller } from '#app/ui/scroll/Scroller.tsx'
import { SliverStickyBox } from '#app/ui/scroll/SliverStickyBox.tsx'
import { useRowState } from '#app/ui/scroll/useRowState.ts'
import { BrimloEmptyStatus } from '#app/ui/status/BrimloEmptyStatus.tsx'

/**
 * Rows pick from this array and the two below by remainder, so none of them may become empty.
 * Players and gradients are equally long, which is why a player keeps the same colour in every
 * row.
 */
const players = ['小林', '阿泽', '莫莫', '南风', '老周']
const gradients = ['Blue', 'Purple', 'Yellow', 'Green', 'Red']
/**
 * Three remarks against five players, so the same pair comes back only after 15 rows.
 */
const remarks = [
  '晚高峰也很稳，延迟一直在 40 上下。',
  '换了东京节点以后没再掉线。',
  '开荒一整晚，队友都以为我在本地服。手柄震动也正常，下次更新时希望能记住上次选的区服。',
]

export function ScrollGallery() {
  // The empty list hands the promise of its wait to BrimloRefresh, which can tell from it when the
  // refresh is over.
  return (
    <>
      <Exhibit title="下拉刷新，到底自动加载，标题吸顶">
        <Screen height={440}>
          <Comments />
        </Screen>
      </Exhibit>
      <Exhibit title="横向列表">
        <Games />
      </Exhibit>
      <Exhibit title="空列表也能刷新">
        <Screen height={200}>
          <BrimloRefresh onRefresh={() => wait(1500)}>
            <Rest>
              <BrimloEmptyStatus />
            </Rest>
          </BrimloRefresh>
        </Screen>
      </Exhibit>
      <Exhibit title="刷新与加载" inRows>
        <Specimen label="刷新中">
          <Racer mood="racing" />
        </Specimen>
        <Specimen label="完成">
          <Racer mood="home" />
        </Specimen>
        <Specimen label="失败">
          <Racer mood="lost" />
        </Specimen>
        <Specimen label="加载更多">
          <LoadingAnimation />
        </Specimen>
      </Exhibit>
    </>
  )
}

/** Pages of comments whose replies open and close. */
function Comments() {
  // The initialiser keeps one controller for the life of the component. A new one at each render
  // would part the buttons from the list.
  const [scroll] = useState(() => new ScrollController())
  const [length, setLength] = useState(30)
  // Made anew at each render, which does no harm: the methods keep nothing themselves and reach
  // the state through the setter, so an older object works as well as the newest.
  const list = {
    async refresh() {
      await wait(1500)
      // Back to the first 30 rows however many were loaded, say from 90 after two loads. It is set
      // after the wait, so the old rows stay in view until then.
      setLength(30)
    },
    async loadMore() {
      await wait(800)
      // Adds to the length at this moment, not to one read before the wait. If a refresh brings 90
      // down to 30 meanwhile, the result is 60 and not 120.
      setLength((former) => former + 30)
      // The same answer each time, as the made-up list has no last page.
      return true
    },
  }
  // Each key is both the text of a button and its React key, and their order is the order of the
  // buttons.
  const ways = {
    回到顶部: () => scroll.animateTo(0),
    '到第 20 楼': () => scroll.showRow(20),
    // Goes through the controller, since calling the list's own refresh here would pass by
    // BrimloListRefresh.
    刷新: () => scroll.refresh(),
  }
  // Floors count from 1 and are their own ids, so a row stays the same one as the list grows:
  // floor 30 keeps id 30 when the length goes from 30 to 60.
  return (
    <BrimloListRefresh controller={scroll} list={list}>
      <div className={styles.head}>加速体验怎么样？</div>
      <SliverStickyBox>
        <div className={styles.bar}>
          {Object.entries(ways).map(([name, go]) => (
            <div key={name}>
              <BrimloButton variant="weak" size="s24" onPressed={go}>
                {name}
              </BrimloButton>
            </div>
          ))}
        </div>
      </SliverStickyBox>
      <Rows
        items={Array.from({ length }, (_, index) => index + 1)}
        id={(floor) => floor}
        row={(floor) => <Comment floor={floor} />}
        divider={<div className={styles.line} />}
      />
    </BrimloListRefresh>
  )
}

function Comment({ floor }: { floor: number }) {
  // Not held in useState, whose value is lost whenever the row unmounts.
  const [open, setOpen] = useRowState('open', false)
  // Floor 20 gives 20 % 5 = 0, so 小林. The remainder is always a valid index, which the cast tells
  // the compiler.
  const player = players[floor % players.length] as string
  // Builds the name of a CSS variable: floor 7 gives 7 % 5 = 2 and so --gradientYellow. A new
  // gradient needs a variable of that name.
  const ground = `var(--gradient${gradients[floor % gradients.length]})`
  return (
    <div className={styles.comment}>
      <div className={styles.avatar} style={{ background: ground }}>
        {player.at(-1)}
      </div>
      <div className={styles.name}>
        {player} · {floor} 楼
      </div>
      <div>{remarks[floor % remarks.length]}</div>
      <div>
        {open && <div className={styles.reply}>作者：谢谢反馈，已经记下了。</div>}
        <BrimloButton variant="weak" size="s20" onPressed={() => setOpen(!open)}>
          {open ? '收起回复' : '1 条回复'}
        </BrimloButton>
      </div>
    </div>
  )
}

function Games() {
  const icon = (id: number) => `https://${hosts().pictures}/game/icon/${id}.png`
  // The ids run from 20101 to 20101 + 39 = 20140. Each serves as the row's id, as the picture's
  // file name and as the caption.
  return (
    <Scroller axis="x">
      <Rows
        items={Array.from({ length: 40 }, (_, index) => 20101 + index)}
        id={(id) => id}
        row={(id) => (
          <div className={styles.games}>
            <BrimloImage src={icon(id)} width={64} height={64} borderRadius={12} />
            {id}
          </div>
        )}
        gap={12}
      />
    </Scroller>
  )
}
