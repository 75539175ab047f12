/** What the phone keeps: preferences, folders and files, databases. */

/** A stored value with its kind: a real number that happens to be whole stays a real one. */
export type Preference =
  | readonly ['int' | 'real', number]
  | readonly ['bool', boolean]
  | readonly ['text', string]
  | readonly ['texts', readonly string[]]

export interface PreferencesGroup {
  load(): Record<string, Preference>
  /** Writes all changes or none; `null` removes a key. Answers once they outlive a crash. */
  write(changes: Record<string, Preference | null>): void
}

/** The application's own folders. Paths of files begin with one of them. */
export interface Folders {
  readonly cache: string
  readonly support: string
  readonly documents: string
  readonly temporary: string
  readonly databases: string
}

export interface FileEntry {
  readonly name: string
  readonly kind: 'file' | 'folder'
  readonly size: number
  /** Milliseconds since the epoch. */
  readonly modified: number
}

export interface FilesGroup {
  folders(): Folders
  /** `null` when nothing stands there. */
  stat(path: string): FileEntry | null
  /** Entries by name. A folder that isn't there fails with "not_found". */
  list(path: string): FileEntry[]
  readText(path: string): string
  readBytes(path: string, start?: number, length?: number): Uint8Array
  /** Leaves the old or the new content, whole, and makes the folders on the way. */
  writeText(path: string, text: string): void
  writeBytes(path: string, bytes: Uint8Array): void
  appendText(path: string, text: string): void
  createFolder(path: string): void
  rename(from: string, to: string): void
  /** Removes a file or a whole folder; nothing happens when it isn't there. */
  remove(path: string): void
  /** Packs a whole folder into a zip archive. */
  zip(folder: string, archive: string): void
}

export type SqlValue = string | number | null

/** Whole numbers beyond 2^53 come back as text. */
export type SqlRow = Record<string, SqlValue>

export interface DatabaseGroup {
  /** Runs one statement of the named database and answers how many rows it changed. */
  run(database: string, sql: string, values?: readonly SqlValue[]): number
  query(database: string, sql: string, values?: readonly SqlValue[]): SqlRow[]
}
