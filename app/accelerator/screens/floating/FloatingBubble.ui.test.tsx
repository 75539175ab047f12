/*
 * Runs the bubble in a real browser against the one VpnService that all tests here share. Before
 * each test a game is accelerated and its running screen closed again, so every test starts with a
 * collapsed bubble over a page. The tests then drag it, draw out its tail and stop the service,
 * and find it by its accessible name, which changes with its state.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { accPreferences } from '#app/accelerator/engine/state/accPreferences.ts'
import { VpnService } from '#app/accelerator/engine/vpn/VpnService.ts'
import { AccFloatingScope } from '#app/accelerator/screens/floating/AccFloatingScope.tsx'
import { openAccRunningScreen } from '#app/accelerator/screens/running/openAccRunningScreen.ts'
import { findRunningScreen } from '#app/accelerator/screens/running/runningScreen.ts'
import { showTestAccelerator } from '#app/accelerator/screens/showTestAccelerator.tsx'
import type { Entry } from '#app/arch/stack/Entry.ts'
import { dragTestFinger } from '#app/ui/gesture/dragTestFinger.ts'

const service = VpnService.instance
let app: Awaited<ReturnType<typeof showTestAccelerator>>
let above: Entry

/** A game is accelerated, and the player went back to a page. */
beforeEach(async () => {
  // The width of 412 is the right edge that dock() and the tail's test compare with.
  await page.viewport(412, 900)
  app = await showTestAccelerator('home')
  const view = <AccFloatingScope />
  above = app.stack.push({ view, opaque: true, transition: 'none', duration: 0 })
  accPreferences.preventKilledNoMoreTips.value = true
  accPreferences.defaultEnableTranslationBall.value = false
  accPreferences.launchAppBeforeAcc.value = false
  // Not awaited yet, since the running screen must be open for its button to be pressed; the
  // promise is awaited after that.
  const closed = openAccRunningScreen(app.page, { game: app.games[0] })
  await expect.poll(() => service.connected, { timeout: 8000 }).toBe(true)
  await isHidden()
  await button('收起').click()
  await closed
  // The bubble is still moving or fading when it appears, and a position read then would be wrong.
  await still()
})
afterEach(async () => {
  // The service outlives a test, so one left running would reach into the next.
  if (service.started) await service.stop()
})

const button = (name: string) => page.getByRole('button', { name })
/**
 * The same button as in expanded(); only its label tells whether the tail is out.
 */
const bubble = () => button('加速悬浮球')
const expanded = () => button('打开加速页面')
/**
 * Looks by role, so a bubble that is still rendered but hidden from the accessibility tree counts
 * as gone.
 */
const isHidden = () => expect.element(bubble()).not.toBeInTheDocument()
const still = () => expect.poll(() => document.getAnimations().length).toBe(0)

/** The edge at which it stands and how far down, or nothing when it stands elsewhere. */
function dock(): readonly [edge: string, top: number] | undefined {
  // The edges are compared exactly, so a bubble on its way to an edge yields undefined. Wait for
  // still() first.
  const { left, right, top } = bubble().element().getBoundingClientRect()
  if (left === 0) return ['left', Math.round(top)]
  return right === 412 ? ['right', Math.round(top)] : undefined
}

async function drag(dx: number, dy: number): Promise<void> {
  // Takes hold 36 pixels inside the bubble's corner, wherever it stands now.
  const { left, top } = bubble().element().getBoundingClientRect()
  const lift = await dragTestFinger({ x: left + 36, y: top + 36 }, dx, dy)
  await lift()
  await still()
}

test('it docks at the nearer edge, clear of the bars', async () => {
  // 1.3 times the middle of what lies between 44 and 844.
  expect(dock()).toEqual(['right', 577])
  // Still nearer to the right edge, so it returns there and keeps only the way up: 577 - 100 =
  // 477. The next drag takes its middle past the centre of the screen.
  await drag(-150, -100)
  expect(dock()).toEqual(['right', 477])
  await drag(-200, 0)
  expect(dock()).toEqual(['left', 477])
  // 477 - 460 would be 17, above the room it has, so it stops at 44. The drag after that aims at
  // 44 + 800 = 844 and stops at 772.
  await drag(20, -460)
  expect(dock()).toEqual(['left', 44])
  await drag(300, 800)
  expect(dock()).toEqual(['right', 772])
  // About 4.2 pixels in all, below the slop of 5, so it counts as a tap and draws out the tail.
  await drag(3, 3)
  await expect.element(expanded()).toBeVisible()
})

test('a tap draws out its tail, the next one leads to the running screen', async () => {
  await bubble().click()
  await expect.element(page.getByText(String(app.games[0]?.name))).toBeVisible()
  await still()
  const tail = button('停止加速').element().getBoundingClientRect()
  expect(tail.right).toBe(412)

  // The first way back only takes the tail in; the page below stays open.
  await app.owner('pressBack')
  await expect.element(bubble()).toBeVisible()
  expect(above.closed).toBe(false)

  await bubble().click()
  await expanded().click()
  await expect.poll(() => findRunningScreen(app.stack)).toBeDefined()
  await isHidden()
})

test('its button stops the acceleration, which takes it away', async () => {
  await bubble().click()
  await button('停止加速').click()
  // After a refusal the service runs on and the bubble is there again, collapsed.
  await button('取消').click()
  await expect.element(bubble()).toBeVisible()
  expect(service.started).toBe(true)

  await bubble().click()
  await button('停止加速').click()
  await button('确定').click()
  await expect.poll(() => service.started).toBe(false)
  await isHidden()
})
