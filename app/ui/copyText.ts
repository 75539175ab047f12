import { platform } from '#app/platform/platform.ts'

/** Copies a text to the phone's clipboard, and to the one of the desktop that shows the phone. */
export async function copyText(text: string): Promise<void> {
  // Browsers may refuse it, and some have none.
  navigator.clipboard?.writeText(text).catch(() => {})
  await platform.clipboard.setText(text)
}
