/*
 * Shows pictures in a real browser and judges them by pixels of a screenshot. Each address is
 * answered with a drawing made on the spot, whose host name decides its colour and whether it
 * loads at all. Checks that wait for a picture poll, because colours in the middle of loading or
 * fading match nothing.
 */
import { useLayoutEffect } from 'react'
import { beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { useValue } from '#app/arch/useValue.ts'
import { ValueNotifier } from '#app/arch/ValueNotifier.ts'
import { mediaAddress } from '#app/platform/surroundings.ts'
import { BrimloImage } from '#app/ui/images/BrimloImage.tsx'
import { showTestPage } from '#app/ui/showTestPage.tsx'
import { darkThemeData } from '#app/ui/theme/themeData.ts'

vi.mock('#app/platform/surroundings.ts', { spy: true })

/**
 * Keeps one object URL per address. A new one at each render would change the `src` and load the
 * picture again, and the last test needs two pictures with the very same address.
 */
const pictures = new Map<string, string>()

beforeEach(() => {
  // Each server has one picture: its left half is of the colour that gives the server its name.
  vi.mocked(mediaAddress).mockImplementation((url) => {
    const { hostname } = new URL(url)
    const half = `<rect width="20" height="40" fill="${hostname}"/>`
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="40" height="40">${half}</svg>`
    const picture = new Blob(hostname === 'gone' ? [] : [svg], { type: 'image/svg+xml' })
    const address = pictures.get(url) ?? URL.createObjectURL(picture)
    pictures.set(url, address)
    return address
  })
})

/** One pixel that is red for a tenth of a second, and blue from then on. */
const turning = fromBase64(
  'R0lGODlhAQABAIAAAP8AAAAA/yH5BAAKAAAALAAAAAABAAEAAAICRAEAIfkEAAoAAAAsAAAAAAEAAQAAAgJMAQA7',
)

function fromBase64(text: string): Uint8Array<ArrayBuffer> {
  return Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0))
}

/** What the screen shows in the left and the right half of a picture. */
async function halves(name: string): Promise<string[]> {
  const element = page.getByRole('img', { name })
  const png = fromBase64(await page.screenshot({ element, save: false }))
  const shot = await createImageBitmap(new Blob([png]))
  const context = new OffscreenCanvas(shot.width, shot.height).getContext('2d')
  context?.drawImage(shot, 0, 0)
  // Samples the middle of each half by shares of the width, so the scale of the screenshot doesn't
  // matter: columns 10 and 30 of 40. Without alpha a pixel reads "255,0,0".
  return [0.25, 0.75].map((x) => {
    const pixel = context?.getImageData(shot.width * x, shot.height / 2, 1, 1).data
    return String(pixel?.slice(0, 3))
  })
}

/**
 * The CSS colour `green` is 128 in its middle channel, not 255. The ground shows through the
 * transparent right half.
 */
const [red, green, blue, ground] = ['255,0,0', '0,128,0', '0,0,255', '255,255,255']

test('a picture of two addresses follows the theme, and a tint fills its shape', async () => {
  const { theme } = await showTestPage(
    <>
      <BrimloImage src="https://red#dark_url=https://blue" alt="pair" />
      <BrimloImage src="https://red#tint_color=#008000#0000ff" alt="tinted" />
      <BrimloImage src="https://red#tint_color=#000" alt="own tint" color="blue" fit="cover" />
    </>,
  )
  await expect.poll(() => halves('pair')).toEqual([red, ground])
  await expect.poll(() => halves('tinted')).toEqual([green, ground])
  // The `color` prop goes before the tint `#000` in the address.
  await expect.poll(() => halves('own tint')).toEqual([blue, ground])
  theme.value = darkThemeData
  await expect.poll(() => halves('pair')).toContain(blue)
  await expect.poll(() => halves('tinted')).toContain(blue)
})

test('what can’t be loaded has a backup, a placeholder or nothing', async () => {
  await showTestPage(
    <>
      <BrimloImage src="https://gone#backup_url=https://green" alt="backup" />
      <BrimloImage src="https://gone#backup_url=https://gone/too" alt="gone" width={30} />
      <BrimloImage src="javascript:alert()" alt="refused" height={20} />
      <BrimloImage src="https://gone" alt="replaced" error={<p>没有图片</p>} />
      <BrimloImage src="https://gone" alt="hidden" error={null} />
      <BrimloImage src="{" alt="unreadable" />
    </>,
  )
  await expect.poll(() => halves('backup')).toEqual([green, ground])
  const glyph = (name: string) => page.getByRole('img', { name }).element().querySelector('svg')
  // With only a width of 30, the smaller side is 30 and the mark gets 16 pixels; a height of 20
  // gives 10.
  await expect.poll(() => glyph('gone')?.clientWidth).toBe(16)
  await expect.poll(() => glyph('refused')?.clientWidth).toBe(10)
  await expect.element(page.getByText('没有图片')).toBeVisible()
  // A placeholder has its name in `aria-label`, a loaded image in `alt`. An `error` of the
  // caller's and a text that can't be parsed leave no image, so three of six names remain.
  const names = page
    .getByRole('img')
    .elements()
    .map((element) => element.getAttribute('aria-label') ?? element.getAttribute('alt'))
  expect(names).toEqual(['backup', 'gone', 'refused'])
})

test('an animated picture can stand still', async () => {
  await showTestPage(
    <>
      <BrimloImage bytes={turning} width={20} alt="moving" />
      <BrimloImage bytes={turning} width={20} alt="still" stopAnimation />
    </>,
  )
  // Once this one is blue, the red tenth of a second is over, so red in the other can't be a
  // matter of timing.
  await expect.poll(() => halves('moving')).toEqual([blue, blue])
  expect(await halves('still')).toEqual([red, red])
})

test('only a picture that has to come first fades in', async () => {
  const count = new ValueNotifier(1)
  const fading: number[] = []
  function Pictures() {
    const pictures = Array.from({ length: useValue(count) }, (_, at) => at)
    // Without a dependency list this runs after each commit of the component, when the refs of its
    // children have already marked what is still loading.
    useLayoutEffect(() => {
      fading.push(document.querySelectorAll('[data-loading]').length)
    })
    return pictures.map((key) => <BrimloImage key={key} src="https://red/new" alt={`${key}`} />)
  }
  await showTestPage(<Pictures />)
  await expect.poll(() => halves('0')).toEqual([red, ground])
  // `splice(0)` also empties the list, so the last check sees only commits made after the count
  // changed.
  expect(fading.splice(0)).toContain(1)
  count.value = 2
  await expect.poll(() => halves('1')).toEqual([red, ground])
  expect(fading).toEqual([0])
})
