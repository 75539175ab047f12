import { logger } from '#app/arch/logger.ts'
import { FormatException, isJsonMap, type JsonMap, readJson } from '#app/arch/records/readJson.ts'
import { platform } from '#app/platform/platform.ts'

/** Stands behind every record; no record contains it. */
const separator = '<brimlo-separator>'
const enough = 49
const tooLarge = 30 * 1024 * 1024

interface QueueOptions {
  /** Name of its file in the cache folder. */
  readonly file: string
  /** Fails for a record that can't be sent; it is dropped. */
  check(record: JsonMap): void
  /** Sends a batch; when it fails, the batch waits for the next report. */
  send(records: readonly JsonMap[]): Promise<void>
}

/**
 * Records on their way to the provider. They wait in a file, so that they outlive the process, and
 * leave it together. Whatever is written during a report is written after it.
 */
export class TrackingQueue {
  readonly #options: QueueOptions
  #last: Promise<unknown> = Promise.resolve()
  #report: Promise<void> | undefined
  /** Whether the file may end inside a record, because the process ended while it was written. */
  #cut = true
  #written = 0

  constructor(options: QueueOptions) {
    this.#options = options
  }

  /** Whether enough was written since the last report for another one. */
  get isFull(): boolean {
    return this.#written >= enough
  }

  /** Answers once the record will outlive the process. */
  write(record: JsonMap): Promise<void> {
    const text = JSON.stringify(record).replaceAll('<', '\\u003c')
    return this.#inTurn(async () => {
      const end = this.#cut ? separator : ''
      this.#cut = true
      await platform.files.appendText(await this.#path(), `${end}${text}${separator}\n`)
      this.#cut = false
      this.#written++
    })
  }

  /** Sends all that was written so far, if anything. Never fails; only one runs at a time. */
  report(): Promise<void> {
    if (this.#report) logger.d('Already reporting')
    this.#report ??= this.#inTurn(async () => {
      try {
        await this.#send()
      } catch (error) {
        logger.e(`${this.#options.file} was not reported`, error)
      }
      this.#written = 0
      this.#report = undefined
    })
    return this.#report
  }

  async #send(): Promise<void> {
    const path = await this.#path()
    const size = (await platform.files.stat(path))?.size ?? 0
    if (size > tooLarge) {
      logger.w(`Deleted large cached tracker file: ${path}, size: ${size} bytes`)
      await platform.files.remove(path)
    } else if (size > 0) {
      const pieces = (await platform.files.readText(path)).split(separator)
      const records = pieces.flatMap((piece) => this.#read(piece.trim()))
      if (records.length === 0) return
      await this.#options.send(records)
      await platform.files.writeText(path, '')
      logger.t(`${records.length} events of ${this.#options.file} are reported.`)
    }
  }

  #read(piece: string): readonly JsonMap[] {
    if (piece === '') return []
    try {
      const record = readJson(piece)
      if (!isJsonMap(record)) throw new FormatException('Not a JSON object')
      this.#options.check(record)
      return [record]
    } catch (error) {
      logger.e(`Failed to decode event: ${piece}`, error)
      return []
    }
  }

  async #path(): Promise<string> {
    return `${(await platform.files.folders()).cache}/${this.#options.file}`
  }

  #inTurn<T>(task: () => Promise<T>): Promise<T> {
    const done = this.#last.then(task)
    this.#last = done.catch(() => {})
    return done
  }
}
