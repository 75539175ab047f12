/*
 * Draws a page whose views report what they show, and after each change compares the shared
 * contents with what should be left, in the order of adding.
 */
import { StrictMode } from 'react'
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import {
  addScreenshotContent,
  screenshotContents,
  useScreenshotContent,
} from '#app/arch/screenshotContents.ts'

function GamePage({ path, game }: { path: string; game?: string }) {
  useScreenshotContent('page', path)
  useScreenshotContent('game', game, game !== undefined)
  return null
}

test('knows what is there as views come and go', async () => {
  const view = await render(<GamePage path=" /game/detail " game="7" />, { wrapper: StrictMode })
  const closeInput = addScreenshotContent('commentInput', ' ')
  const page = { kind: 'page', id: '/game/detail' }
  const input = { kind: 'commentInput', id: undefined }
  expect(screenshotContents()).toEqual([page, { kind: 'game', id: '7' }, input])

  // Only the effect for the game is cleaned up. The page's path is unchanged, so it keeps its
  // place before the input.
  await view.rerender(<GamePage path=" /game/detail " />)
  expect(screenshotContents()).toEqual([page, input])
  closeInput()
  closeInput()
  // A path without a leading slash loses its id, yet the page still counts as there.
  await view.rerender(<GamePage path="game/detail" />)
  expect(screenshotContents()).toEqual([{ kind: 'page', id: undefined }])
  await view.unmount()
  expect(screenshotContents()).toEqual([])
})
