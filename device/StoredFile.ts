import { readFileSync } from 'node:fs'
import { writeWhole } from '#device/writeWhole.ts'

/** A JSON value that lives in one file: read once, changed in memory, written behind. */
export class StoredFile<T> {
  readonly #path: string
  #value: T
  #writing: Promise<void> | undefined
  #next: Promise<void> | undefined

  constructor(path: string, initial: T) {
    this.#path = path
    this.#value = readJsonFile(path) ?? initial
  }

  get value(): T {
    return this.#value
  }

  /**
   * Answers once the new value outlives a crash. Changes made during a write share the next one, as
   * do those that a full disk refused.
   */
  set(value: T): Promise<void> {
    this.#value = value
    if (!this.#writing) return this.#write()
    this.#next ??= this.#writing.catch(() => {}).then(() => this.#write())
    return this.#next
  }

  /** Waits for what is being written. */
  async settle(): Promise<void> {
    await (this.#next ?? this.#writing)?.catch(() => {})
  }

  #write(): Promise<void> {
    this.#next = undefined
    const writing = writeWhole(this.#path, JSON.stringify(this.#value)).finally(() => {
      if (this.#writing === writing) this.#writing = undefined
    })
    this.#writing = writing
    return writing
  }
}

/** The value of a JSON file, or nothing when there is none. */
export function readJsonFile<T>(path: string): T | undefined {
  let text: string
  try {
    text = readFileSync(path, 'utf8')
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === 'ENOENT') return undefined
    throw error
  }
  try {
    return JSON.parse(text)
  } catch {
    // The parser's own message quotes the text.
    throw new Error(`${path} holds no JSON`)
  }
}
