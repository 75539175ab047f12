/*
 * Drives picking, uploading and sharing of pictures in a browser page, which supplies the canvas,
 * the file input and the decoding of images. Each test starts with a new page and a signed-in
 * user. The helpers make the input: pictures of noise, silent sound that stands in for a video,
 * and a file dialog that answers at once.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { offerFileDialog } from '#app/platform/offerFileDialog.ts'
import { platform } from '#app/platform/platform.ts'
import { mediaAddress } from '#app/platform/surroundings.ts'
import { pickAndUploadImages, pickImage } from '#app/services/media/filePicker.ts'
import { BrimloShareService } from '#app/services/sharing/BrimloShareService.ts'
import { startTestServices } from '#app/services/startTestServices.ts'
import { uploadImages } from '#app/services/upload/uploadImages.ts'
import { loadImage } from '#app/ui/images/compressImage.ts'
import { toast } from '#app/ui/overlay/toast.tsx'
import { showTestPage, type TestPage } from '#app/ui/showTestPage.tsx'

let app: TestPage
beforeEach(async () => {
  app = await showTestPage(null)
  await startTestServices()
  // The login status comes as JSON text, whose two fields sign the user in.
  const login = JSON.parse(String(await platform.vpn_service_plugin.getPlatformLoginStatus()))
  await IBrimloAuthService.get.login(login.brimlo_id, login.pkey)
})

/** A picture that can’t be packed well. */
async function draw(width: number, height: number, type = 'image/png'): Promise<Blob> {
  const canvas = new OffscreenCanvas(width, height)
  const context = canvas.getContext('2d') as OffscreenCanvasRenderingContext2D
  const noise = context.createImageData(width, height)
  for (let at = 0; at < noise.data.length; at++) {
    // Every fourth byte is the alpha value and stays opaque; the random colours leave an encoder
    // little to shorten.
    noise.data[at] = at % 4 === 3 ? 255 : Math.random() * 255
  }
  context.putImageData(noise, 0, 0)
  return canvas.convertToBlob({ type, quality: 1 })
}

/** Silence in the plainest form that a player takes. */
function silence(seconds: number): Uint8Array {
  const rate = 8000
  // Samples of eight bits are unsigned, so 128 is the middle line and thus silence. With one byte
  // for each sample, five seconds take 44 + 40000 bytes; the header is written over the first 44.
  const bytes = new Uint8Array(44 + seconds * rate).fill(128)
  const view = new DataView(bytes.buffer)
  const write = (at: number, text: string) => bytes.set(new TextEncoder().encode(text), at)
  write(0, 'RIFF')
  view.setUint32(4, bytes.length - 8, true)
  write(8, 'WAVEfmt ')
  // Little-endian words from byte 16 on: the length of the format chunk, then two halves for plain
  // samples and one channel, the sample rate, the equal byte rate, and two halves for one byte per
  // block and eight bits per sample.
  for (const [at, value] of [16, 0x10001, rate, rate, 0x80001].entries()) {
    view.setUint32(16 + at * 4, value, true)
  }
  write(36, 'data')
  view.setUint32(40, seconds * rate, true)
  return bytes
}

/** The owner chooses these files in the browser's dialog; none is to cancel it. */
function choose(...files: File[]): void {
  // An arrow function wouldn't do here: `this` has to be the input whose picker was called.
  vi.spyOn(HTMLInputElement.prototype, 'showPicker').mockImplementation(function (
    this: HTMLInputElement,
  ) {
    const data = new DataTransfer()
    for (const file of files) data.items.add(file)
    // A script can't construct a `FileList` directly, but a `DataTransfer` yields one. It has to
    // be in place before the event, so that listeners find the files.
    this.files = data.files
    this.dispatchEvent(new Event(files.length > 0 ? 'change' : 'cancel'))
  })
}

test('picked pictures are uploaded in order, photos in a size for the screen', async () => {
  await offerFileDialog()
  const warn = vi.spyOn(toast, 'warning')
  choose()
  expect(await pickImage()).toBeUndefined()
  expect(await pickAndUploadImages()).toEqual([])

  const photo = new File([await draw(1600, 2400, 'image/jpeg')], '照片 1.JPG')
  const small = await draw(30, 20)
  const icons = Array.from({ length: 8 }, (_, at) => new File([small], `${at}.png`))
  // Ten files meet a limit of nine. The last icon is cut first, then the text file is dropped,
  // which leaves the photo and seven icons and gives one warning for each step.
  choose(photo, new File(['text'], 'notes.txt'), ...icons)
  const uploaded = await pickAndUploadImages()
  expect(warn.mock.calls).toEqual([['文件数量超过限制（9个）'], ['仅包含图片']])
  expect(
    uploaded.map(({ name, width, height }) => [name.split('/').at(-1), width, height]),
  ).toEqual([['照片 1.JPG', 1080, 1620], ...icons.slice(0, 7).map(({ name }) => [name, 30, 20])])
  // The stored file itself has the smaller size, not just the answer: 1600 × 2400 shrinks by 0.675
  // to 1080 × 1620, while the small icons keep theirs.
  const stored = await loadImage(mediaAddress(uploaded[0]?.url ?? ''))
  expect([stored?.naturalWidth, stored?.naturalHeight]).toEqual([1080, 1620])
})

test('the video of a live picture travels behind it, unless it is too long', async () => {
  const [still, plain] = ['/temporary/live.png', '/temporary/moving.gif']
  const bytes = new Uint8Array(await (await draw(20, 10)).arrayBuffer())
  for (const path of [still, plain]) await platform.files.writeBytes(path, bytes)
  const upload = async (seconds: number) => {
    const video = `/temporary/${seconds}.mov`
    // For 0 seconds no file is written, so the map names a video that doesn't exist; the picture
    // then goes up without a `liveUrl`.
    if (seconds > 0) await platform.files.writeBytes(video, silence(seconds))
    return uploadImages([still, plain], { livePhotoVideoFiles: new Map([[still, video]]) })
  }
  const [live, other] = await upload(5)
  const stored = [live?.url, live?.liveUrl, other?.url].map(async (url = '') => {
    const answer = await fetch(mediaAddress(url))
    return [answer.headers.get('content-type'), (await answer.arrayBuffer()).byteLength]
  })
  // The types follow the names, not the contents: the sound counts as a QuickTime video and the
  // PNG bytes under a .gif name as a GIF. Both keep their length.
  expect(await Promise.all(stored)).toEqual([
    ['image/png', live?.fsize],
    ['video/quicktime', silence(5).length],
    ['image/gif', bytes.length],
  ])
  expect(other).toMatchObject({ width: 20, height: 10, fsize: bytes.length, name: plain })
  expect(other).not.toHaveProperty('liveUrl')
  // Five seconds passed above, so six is the first whole length that is refused.
  await expect(upload(6)).rejects.toThrow('只能选择5秒内的实况图')
  expect((await upload(0))[0]).not.toHaveProperty('liveUrl')
  await platform.files.writeText('/temporary/7.mov', 'no video')
  const broken = new Map([[still, '/temporary/7.mov']])
  await expect(uploadImages([still], { livePhotoVideoFiles: broken })).rejects.toThrow(
    '无法读取实况图，请重新选择',
  )
})

test('WeChat gets links and pictures with a small picture of them', async () => {
  const link = { url: 'https://web.brimlo.test/game/1', title: '某个游戏', description: '评分 9.1' }
  const share = BrimloShareService.share
  await expect(share(link, 'wechatSession')).rejects.toThrow('Wechat is not installed')
  await expect(share(link, 'qZone')).rejects.toThrow('QQ未安装')
  await app.owner('install', 'com.tencent.mm')
  await app.owner('install', 'com.tencent.mobileqq')
  // Once QQ is installed the error changes, since the application has no key for it.
  await expect(share(link, 'qqSession')).rejects.toThrow('QQ没有设置appKey或appId')

  const cover = { url: 'https://img.brimlo.test/game/cover/1.png' }
  await share({ ...link, thumbnail: cover }, 'wechatSession')
  await share({ ...link, thumbnail: { url: 'https://img.brimlo.test/none.png' } }, 'wechatTimeline')
  await share(
    { image: { bytes: new Uint8Array(await (await draw(9, 9)).arrayBuffer()) } },
    'wechatSession',
  )
  const { acts } = (await app.owner('view')) as { acts: { what: string; details: string }[] }
  // The view lists the latest act first; reversed, the acts stand in the order of the calls.
  const shared = acts.filter(({ what }) => what.startsWith('wechat.share')).reverse()
  // The size depends on the encoder, so any number will do.
  const thumbnailBytes = expect.any(Number)
  expect(shared.map(({ details }) => JSON.parse(details))).toEqual([
    { scene: 0, ...link, thumbnailBytes },
    { scene: 1, ...link, thumbnailBytes },
    { scene: 0, uri: expect.stringMatching(/^\/temporary\/.*\.png$/), thumbnailBytes },
  ])
})
