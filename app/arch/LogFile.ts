/*
 * Collects log texts in memory and appends them to a file in one call: after a short delay, when
 * too many wait, or at once for an urgent one. `open` creates the folder and starts a regular
 * check, which renames a file that has outgrown `largest` and removes the oldest renamed ones.
 * Failures end in `tell`, on the console, and not with the caller.
 */
import { formatDateTime } from '#app/arch/dates.ts'
import { platform } from '#app/platform/platform.ts'

const latest = 'latest.log'
const largest = 5 * 1024 * 1024
const mostRotated = 10
const mostWaiting = 2000
const flushDelay = 2000
const checkInterval = 60_000

/** Appends to "latest.log" in batches, and moves the file aside when it has grown large. */
export class LogFile {
  readonly #directory: string
  #waiting: string[] = []
  #timer: ReturnType<typeof setTimeout> | undefined

  constructor(directory: string) {
    this.#directory = directory
  }

  async open(): Promise<void> {
    await platform.files.createFolder(this.#directory).catch(tell)
    setInterval(() => this.#check(), checkInterval)
    // The page may go without another word, and a hidden one loses its timers.
    globalThis.window?.addEventListener('pagehide', () => {
      this.flush()
    })
  }

  /** An urgent text takes along at once all that waits. */
  write(text: string, urgent: boolean): void {
    this.#waiting.push(text)
    // The 2001st waiting text flushes. Below that the first text's timer stands, so later ones
    // don't put off the write.
    if (urgent || this.#waiting.length > mostWaiting) this.flush()
    else this.#timer ??= setTimeout(() => this.flush(), flushDelay)
  }

  flush(): void {
    clearTimeout(this.#timer)
    this.#timer = undefined
    if (this.#waiting.length === 0) return
    const text = `${this.#waiting.join('\n')}\n`
    // Emptied before the write is done, so that texts arriving meanwhile go into the next batch.
    this.#waiting = []
    platform.files.appendText(this.#path(latest), text).catch(tell)
  }

  async #check(): Promise<void> {
    try {
      const file = await platform.files.stat(this.#path(latest))
      if (!file || file.size <= largest) return
      // Replacing all but digits keeps colons, spaces and slashes out of the file name.
      const aside = `${formatDateTime(new Date()).replace(/\D/g, '-')}.log`
      await platform.files.rename(this.#path(latest), this.#path(aside))
      const entries = await platform.files.list(this.#directory)
      const rotated = entries
        .filter((entry) => entry.name !== latest)
        .sort((a, b) => b.modified - a.modified)
      // The newest come first, so the slice holds those beyond the ten to keep.
      for (const { name } of rotated.slice(mostRotated)) {
        await platform.files.remove(this.#path(name))
      }
    } catch (error) {
      tell(error)
    }
  }

  #path(name: string): string {
    return `${this.#directory}/${name}`
  }
}

function tell(failure: unknown): void {
  console.error('The log file failed', failure)
}
