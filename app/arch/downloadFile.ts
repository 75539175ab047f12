import type { HttpEvents } from '#app/platform/contract/network.ts'
import { PlatformException } from '#app/platform/PlatformException.ts'
import { closeHandle, openHandle, platform } from '#app/platform/platform.ts'

/** Lets the phone fetch a file, whose bytes don't pass through the application. */
export async function downloadFile(url: string, toFile: string): Promise<void> {
  let done: HttpEvents['done'] = () => {}
  const ended = new Promise<Parameters<typeof done>[0]>((resolve) => {
    done = resolve
  })
  const handle = openHandle<HttpEvents>({ done })
  try {
    const options = { method: 'GET', url, toFile, connectTimeout: 10_000, receiveTimeout: 30_000 }
    const { status } = await platform.http.send(handle, options)
    const failure = await ended
    if (failure) throw new PlatformException(failure.code, failure.message)
    if (status !== 200) {
      await platform.files.remove(toFile)
      throw new Error(`The server answered with status ${status}`)
    }
  } finally {
    closeHandle(handle)
  }
}
