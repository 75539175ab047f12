/*
 * Drives real tab bars in a browser and compares what is on screen with what their controllers
 * report. The cases cover a bar with a choice of its own, a controller that gains and loses its
 * bar, a bar over pages, and a bar beneath a dialog. Selection and movement are checked apart,
 * because the index changes at once while the position travels there; whatever depends on the
 * arrival is therefore polled.
 */
import { useState } from 'react'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { BrimloAlert } from '#app/ui/overlay/BrimloAlert.tsx'
import { PageController } from '#app/ui/pages/PageController.ts'
import { PageView } from '#app/ui/pages/PageView.tsx'
import { showTestPage } from '#app/ui/showTestPage.tsx'
import { BrimloTabBar } from '#app/ui/tabs/BrimloTabBar.tsx'
import { BrimloTabLayoutController } from '#app/ui/tabs/BrimloTabLayoutController.ts'

const tabs = ['评论', '只看作者', '赞和收藏', '全部'].map((text, value) => ({ text, value }))
const tab = (name: string) => page.getByRole('tab', { name })
const box = (element: Element | null | undefined) => {
  const { left = 0, width = 0 } = element?.getBoundingClientRect() ?? {}
  return { left: Math.round(left), width: Math.round(width) }
}
/** The line of a lined bar, without the room around it. */
const line = () => {
  const { left, width } = box(document.querySelector('[class*=line]'))
  // The 10 pixels are the default side room of `LinedTabBar`, so this fits only bars that set
  // neither `tabPadding` nor `evenly`.
  return { left: left + 10, width: width - 20 }
}
const label = (name: string) => box(page.getByText(name).element())

test('a tap or an arrow key selects a tab, and the bar tells once the line has arrived', async () => {
  const choice = new BrimloTabLayoutController({ initialIndex: 1 })
  const told: unknown[] = []
  const seen: number[][] = []
  await showTestPage(
    <BrimloTabBar.lined
      controller={choice}
      tabs={tabs}
      onChanged={({ value }) => told.push(value, choice.position.value)}
    />,
  )
  await expect.poll(line).toEqual(label('只看作者'))
  choice.index.listen(() =>
    seen.push([choice.previousIndex, choice.index.value, choice.position.value]),
  )
  await tab('全部').click()
  // The index is already 3 while the position is still 1, and `onChanged` stays silent until the
  // move ends.
  expect([seen, told]).toEqual([[[1, 3, 1]], []])
  await expect.poll(() => told).toEqual([3, 3])
  expect(line()).toEqual(label('全部'))
  await expect.element(tab('全部')).toHaveAttribute('aria-selected', 'true')

  // The click left the focus on the last tab, so the arrow wraps round: (4 + 4) % 4 = 0.
  await userEvent.keyboard('{ArrowRight}')
  await expect.element(tab('评论')).toHaveFocus()
  await expect.poll(() => told).toEqual([3, 3, 0, 0])
  await tab('评论').click()
  // Tapping the selected tab again still reaches the index listeners, the third entry in `seen`,
  // but takes no move, so `onChanged` adds nothing to the two pairs in `told`.
  expect([seen.length, told.length]).toEqual([3, 4])
})

test('a controller moves the bar that shows it, and needs none once it has gone', async () => {
  const [first, second] = [new BrimloTabLayoutController(), new BrimloTabLayoutController()]
  // Only a mounted layout sets `jumpTo`, so a controller that was never shown can't animate.
  expect(() => first.animateTo(1)).toThrow('jumpTo has not been set.')
  let show = (_choice?: BrimloTabLayoutController) => {}
  function Screen() {
    const [choice, setChoice] = useState<BrimloTabLayoutController | undefined>(first)
    // Hands the state setter out, so that the test can swap or remove the controller from outside
    // React.
    show = setChoice
    return choice && <BrimloTabBar.filled controller={choice} tabs={tabs} />
  }
  await showTestPage(<Screen />)
  await expect.element(tab('评论')).toHaveAttribute('aria-selected', 'true')
  show(second)
  await expect.poll(() => !!second.jumpTo).toBe(true)
  first.animateTo(3)
  // On losing its bar the first controller got `settle` as its `jumpTo`, so index and position
  // both reach 3 without a tween.
  expect([first.index.value, first.position.value]).toEqual([3, 3])
  second.animateTo(2)
  // The second one has a bar, so its position sets out from 0 and arrives later.
  expect(second.position.value).toBe(0)
  await expect.poll(() => second.position.value).toBe(2)
  await expect.element(tab('赞和收藏')).toHaveAttribute('aria-selected', 'true')
  show(undefined)
  await expect.element(tab('评论')).not.toBeInTheDocument()
  second.animateTo(1)
  expect(second.position.value).toBe(1)
})

test('over pages the bar follows the finger without drawing anything anew', async () => {
  const pages = new PageController()
  let drawn = 0
  await showTestPage(
    <>
      <BrimloTabBar.lined controller={pages} tabs={tabs} selectedTextColor="rgb(255 0 0)" />
      <PageView
        controller={pages}
        count={4}
        build={(index) => {
          drawn++
          return `page ${index}`
        }}
      />
    </>,
  )
  await expect.poll(line).toEqual(label('评论'))
  pages.jumpTo(0.25)
  await expect.element(page.getByText('page 1')).toBeInTheDocument()
  // Counted only after page 1 has come in at 0.25, since bringing in a page draws too; the step to
  // 0.5 needs no further page.
  const before = drawn
  pages.jumpTo(0.5)
  const [from, to] = [label('评论'), label('只看作者')]
  expect(line()).toEqual({ left: (from.left + to.left) / 2, width: (from.width + to.width) / 2 })
  const color = (name: string) => getComputedStyle(page.getByText(name).element()).color
  // Halfway, both tabs are equally far from being selected and blend to the same colour, while the
  // third is still wholly unselected.
  expect(color('评论')).toBe(color('只看作者'))
  expect(color('评论')).not.toBe(color('赞和收藏'))
  expect(drawn).toBe(before)

  await tab('全部').click()
  await expect.poll(() => pages.position.value).toBe(3)
  expect(page.getByRole('tabpanel', { name: '全部' }).element().textContent).toBe('page 3')
})

test('while a dialog is open, a tap on a tab only closes that', async () => {
  const choice = new BrimloTabLayoutController()
  await showTestPage(<BrimloTabBar.lined controller={choice} tabs={tabs} />)
  await expect.element(tab('全部')).toBeVisible()
  void BrimloAlert.show('提示')
  await expect.element(page.getByText('提示')).toBeVisible()
  ;(tab('全部').element() as HTMLElement).click()
  await expect.element(page.getByText('提示')).not.toBeInTheDocument()
  // With an overlay showing, the tap handler dismisses it instead of selecting, so the index keeps
  // its initial 0.
  expect(choice.index.value).toBe(0)
})
