/*
 * Checks on a drawn page that a theme reaches elements through inherited custom properties. A
 * change then needs no new drawing of components that only use `var()`, and a sheet takes the
 * theme of the part that opened it.
 */
import { expect, test } from 'vitest'
import { useViewContext } from '#app/arch/viewScopes.tsx'
import { showTestPage } from '#app/ui/showTestPage.tsx'
import { BrimloTheme, useBrightness } from '#app/ui/theme/BrimloTheme.tsx'
import { darkThemeData } from '#app/ui/theme/themeData.ts'

test('a change of theme blends the colours and draws nothing anew', async () => {
  const drawn = { colours: 0, brightness: 0 }
  function Colours() {
    drawn.colours++
    return <p style={{ color: 'var(--colorTextPrimary)', background: 'var(--brand)' }}>text</p>
  }
  function Chosen() {
    drawn.brightness++
    return useBrightness()
  }
  const { theme } = await showTestPage(
    <>
      <Colours />
      <Chosen />
    </>,
  )
  // A copy, since `drawn` goes on counting.
  const before = { ...drawn }
  const text = document.querySelector('p') as HTMLElement
  const colours = () => {
    const { color, backgroundColor } = getComputedStyle(text)
    return [color, backgroundColor]
  }
  // Both tokens are 0xff14191e in the light scheme; only the dark one tells them apart.
  expect(colours()).toEqual(['rgb(20, 25, 30)', 'rgb(20, 25, 30)'])

  theme.value = darkThemeData
  // Transitions start only once the new values have reached the page.
  await expect.poll(() => document.getAnimations().length).toBeGreaterThan(0)
  for (const animation of document.getAnimations()) {
    animation.pause()
    // Half of the 200 ms in `themeCss`, and linear: red is (20 + 225) / 2 = 122.5, shown as 123.
    // Pausing first keeps the clock from running on.
    animation.currentTime = 100
  }
  // Halfway from #14191e to #e1e2e3 and to #c4c8cc.
  expect(colours()).toEqual(['rgb(123, 126, 129)', 'rgb(108, 113, 117)'])
  for (const animation of document.getAnimations()) animation.finish()
  expect(colours()).toEqual(['rgb(225, 226, 227)', 'rgb(196, 200, 204)'])
  expect(drawn.colours).toBe(before.colours)
  expect(drawn.brightness).toBeGreaterThan(before.brightness)
})

test('what a dark part of a page opens is dark too', async () => {
  let inside = {} as ReturnType<typeof useViewContext>
  function Inside() {
    inside = useViewContext()
    return null
  }
  const { stack } = await showTestPage(
    <BrimloTheme data={darkThemeData}>
      <Inside />
    </BrimloTheme>,
  )
  // Sets no text colour, so that one must be inherited; `light-dark` follows the inherited
  // `color-scheme`.
  const view = <p id="sheet" style={{ background: 'light-dark(white, black)' }} />
  stack.push({ view, opaque: false, transition: 'none', duration: 0, opener: inside })
  await expect.poll(() => document.getElementById('sheet')).not.toBeNull()
  const sheet = getComputedStyle(document.getElementById('sheet') as HTMLElement)
  expect([sheet.color, sheet.backgroundColor]).toEqual(['rgb(225, 226, 227)', 'rgb(0, 0, 0)'])
})
