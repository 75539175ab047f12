/*
 * Shows a feed of 10,000 made-up posts in the program's own list and scrolls it on demand. `show`
 * comes first: it renders the feed and jumps close to its end. Each `readOn` then moves the list
 * by one step, through the controller that both share with the component, and counts the elements
 * of the whole page. When the list asks for more, 30 further posts join the state.
 */
import { useState } from 'react'
import { createRoot } from 'react-dom/client'
import { ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import { applicationContext } from '#app/arch/stack/applicationContext.ts'
import { ViewContextProvider } from '#app/arch/viewScopes.tsx'
import { BrimloListRefresh } from '#app/ui/scroll/BrimloListRefresh.tsx'
import { Rows } from '#app/ui/scroll/Rows.tsx'
import { ScrollController } from '#app/ui/scroll/ScrollController.ts'

const scroll = new ScrollController()

/** Shows a list that has loaded 10,000 rows, and goes on near its end. */
export async function show(): Promise<void> {
  const phone = document.body.appendChild(document.createElement('div'))
  phone.style.cssText = 'width: 412px; height: 915px'
  createRoot(phone).render(
    <ViewContextProvider context={applicationContext(new ProviderContainer())}>
      <Feed />
    </ViewContextProvider>,
  )
  // The controller knows of no rows until the list has rendered, and a jump before that would have
  // nothing to go to.
  while (scroll.rowCount === 0) await new Promise(requestAnimationFrame)
  // Only 20 of the 10,000 rows are left after this one, so scrolling on soon needs more.
  await scroll.showRow(9_980)
}

/** Scrolls on by a frame; answers how many elements the page has then. */
export async function readOn(): Promise<number> {
  scroll.moveBy(90)
  // Lets the browser come to its next frame before the elements are counted.
  await new Promise(requestAnimationFrame)
  return document.querySelectorAll('*').length
}

function Feed() {
  const [posts, setPosts] = useState(() => page(0, 10_000))
  const list = {
    async refresh() {},
    async loadMore() {
      await new Promise(requestAnimationFrame)
      // Works from the former state, not from `posts` of some earlier rendering. The ids go on
      // without a gap or a repeat: after 10,000 posts the new ones are 10,000 to 10,029.
      setPosts((former) => [...former, ...page(former.length, 30)])
      return true
    },
  }
  return (
    <BrimloListRefresh list={list} controller={scroll}>
      <Rows items={posts} id={(post) => post.id} row={(post) => <Post post={post} />} gap={8} />
    </BrimloListRefresh>
  )
}

interface Item {
  readonly id: number
  readonly text: string
}

function page(from: number, length: number): Item[] {
  return Array.from({ length }, (_, index) => {
    const id = from + index
    // One to seven sentences, by the id, so that neighbouring rows differ in height: id 6 gets
    // seven, id 7 gets one again.
    return { id, text: '今晚开黑，加速之后延迟只有十毫秒。'.repeat(1 + (id % 7)) }
  })
}

function Post({ post }: { post: Item }) {
  return (
    <article>
      <header>
        <i />
        <b>玩家 {post.id}</b>
        <small>刚刚</small>
      </header>
      <p>{post.text}</p>
      <footer>
        {['赞', '评论', '收藏', '分享'].map((action) => (
          <button key={action} type="button">
            <svg width="16" height="16" aria-hidden="true">
              <circle cx="8" cy="8" r="7" />
            </svg>
            <span>{action}</span>
          </button>
        ))}
      </footer>
    </article>
  )
}
