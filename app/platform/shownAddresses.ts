import type { ShownAddresses } from '#app/platform/contract/phone.ts'
import { platform } from '#app/platform/platform.ts'

let addresses: ShownAddresses = { files: '', media: '' }

/** Called once at start-up, so that views can name what they show while they draw. */
export async function loadShownAddresses(): Promise<void> {
  addresses = await platform.info.addresses()
}

/** Where the page finds one of the application's files. */
export function fileAddress(path: string): string {
  return addresses.files + path.split('/').map(encodeURIComponent).join('/')
}

/** Where the page finds a picture, video or sound of the network, with bytes that it may read. */
export function mediaAddress(url: string): string {
  return addresses.media + encodeURIComponent(url)
}
