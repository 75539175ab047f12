import { requestBytes } from '#app/arch/requestBytes.ts'
import { platform } from '#app/platform/platform.ts'

/** Lets the phone fetch a file, whose bytes don't pass through the application. */
export async function downloadFile(url: string, toFile: string): Promise<void> {
  const options = { method: 'GET', url, toFile, connectTimeout: 10_000, receiveTimeout: 30_000 }
  const { status } = await requestBytes(options)
  if (status !== 200) {
    await platform.files.remove(toFile)
    throw new Error(`The server answered with status ${status}`)
  }
}
