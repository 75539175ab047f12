import type { FileDialogEvents, PickerOptions } from '#app/platform/contract/phone.ts'
import { openHandle, platform } from '#app/platform/platform.ts'

/** Lets the phone show the browser's dialog for files; a real phone has a gallery for that. */
export async function offerFileDialog(): Promise<void> {
  const files: File[] = []
  const dialog = openHandle<FileDialogEvents>({
    async choose(options) {
      const chosen = await chooseFiles(options)
      return chosen.map((file) => ({
        id: files.push(file) - 1,
        name: file.name,
        size: file.size,
      }))
    },
    async read(id, start, length) {
      const piece = (files[id] as File).slice(start, start + length)
      return new Uint8Array(await piece.arrayBuffer())
    },
  })
  await platform.media.offerFileDialog(dialog)
}

function chooseFiles({ limit, videos }: PickerOptions): Promise<File[]> {
  const input = document.createElement('input')
  input.type = 'file'
  input.accept = videos ? 'image/*,video/*' : 'image/*'
  input.multiple = limit !== 1
  return new Promise((resolve) => {
    input.addEventListener('change', () => resolve([...(input.files ?? [])]))
    input.addEventListener('cancel', () => resolve([]))
    // Unlike a click, this fails when the browser doesn't let the page ask.
    input.showPicker()
  })
}
