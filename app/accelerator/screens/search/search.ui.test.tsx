/*
 * Drives the search page in a browser, from typing to the stored history, against the test phone
 * and its games. The tests share the locators below, which look the page up anew at each use, and
 * read the stored text directly where the view alone doesn't prove enough. Searches that follow
 * closely on one another need pause() first, which moves the clock on by a second for the
 * throttle.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { showTestRoute } from '#app/accelerator/screens/showTestRoute.tsx'
import { BrimloAccKeyValues } from '#app/arch/BrimloAccKeyValues.ts'

const field = page.getByRole('searchbox')
/**
 * The button that clears the history has a label but no text, so it drops out here along with 取消.
 * What remains are the words, in the order shown.
 */
const history = () =>
  page
    .getByRole('button')
    .elements()
    .map((button) => button.textContent)
    .filter((text) => text && text !== '取消')
const found = (name: string) => page.getByRole('listitem').filter({ hasText: name })

test('what was searched for comes back, the latest first', async () => {
  const { pause } = await showTestRoute('/search')
  const search = async (word: string) => {
    pause()
    await userEvent.fill(field, word)
    await userEvent.keyboard('{Enter}')
  }
  const clear = async (...words: string[]) => {
    await userEvent.clear(field)
    await expect.poll(history).toEqual(words)
  }
  await expect.element(field, { timeout: 3000 }).toHaveFocus()
  await search('鲸歌')
  await expect.element(found('雾港鲸歌')).toBeVisible()
  await expect.element(field).not.toHaveFocus()
  // Typed over shown results, so 狐火 is searched for but not stored.
  await search('狐火')
  await expect.element(found('狐火巡礼')).toBeVisible()
  // Only what is searched for from here is remembered.
  await clear('鲸歌')
  // The comma is also the separator of the stored text, so this one search comes back as two words
  // ahead of 鲸歌.
  await search('卡牌,策略')
  await expect.element(page.getByText('暂无内容')).toBeVisible()
  await clear('卡牌', '策略', '鲸歌')

  pause()
  // A repeated word moves to the front instead of appearing twice: 卡牌, 策略, 鲸歌 becomes 鲸歌, 卡牌, 策略.
  await page.getByRole('button', { name: '鲸歌' }).click()
  await expect.element(found('雾港鲸歌')).toBeVisible()
  await expect.element(field).toHaveValue('鲸歌')
  await clear('鲸歌', '卡牌', '策略')
  await page.getByRole('button', { name: '清空搜索历史' }).click()
  await clear()
  // Clearing removes the entry; an empty string left behind would fail here.
  expect(BrimloAccKeyValues.searchHistory.get()).toBeUndefined()
})

test('a long history can be read to its end, and a long word widens nothing', async () => {
  const { pause } = await showTestRoute('/search')
  const words = Array.from({ length: 200 }, (_, index) => `第${index}个词`)
  // Written to the store while the page is open, so the list has to follow the store to pass. A
  // ratio of 1 below means that the word of 60 characters pushes no part of the clear button out
  // of view.
  BrimloAccKeyValues.searchHistory.set(['长'.repeat(60), ...words].join(','))
  await expect
    .element(page.getByRole('button', { name: '清空搜索历史' }))
    .toBeInViewport({ ratio: 1 })
  pause()
  await page.getByRole('button', { name: '第199个词' }).click()
  await expect.element(field).toHaveValue('第199个词')
})

test.each([
  { object: { hot_keywords: ['狐火', '鲸歌'] }, hint: '狐火', searched: '狐火' },
  { object: { hint: '输入搜索内容' }, hint: '输入搜索内容', searched: '' },
  { object: undefined, hint: '搜索游戏', searched: '' },
])('an empty field with $object searches for "$searched"', async (given) => {
  await showTestRoute('/search', given.object)
  await expect.element(field).toHaveAttribute('placeholder', given.hint)
  await userEvent.fill(field, '  ')
  await userEvent.keyboard('{Enter}')
  await expect.element(field).toHaveValue(given.searched)
  expect(BrimloAccKeyValues.searchHistory.get()).toBe(given.searched || undefined)
  if (given.searched) await expect.element(found('狐火巡礼')).toBeVisible()
  else await expect.element(page.getByText('搜索历史')).toBeVisible()
})

test('a search that failed can be tried again', async () => {
  const { owner } = await showTestRoute('/search')
  // Without a network the search has to end in the alert with its button; only after the phone is
  // connected again can the same button bring the game.
  await owner('connect', [])
  await userEvent.fill(field, '狐火')
  await userEvent.keyboard('{Enter}')
  const failure = page.getByRole('alert').getByRole('button')
  await expect.element(failure, { timeout: 5000 }).toBeVisible()
  await owner('connect', ['wifi'])
  await failure.click()
  await expect.element(found('狐火巡礼')).toBeVisible()
})
