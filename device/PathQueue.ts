import { dirname } from 'node:path'

/**
 * Runs tasks on files side by side, but in the order in which they came where they touch the same
 * file, or a folder and something inside it.
 */
export class PathQueue {
  readonly #root: string
  /** Ends of the tasks so far on this very path. */
  readonly #at = new Map<string, Promise<unknown>>()
  /** Ends of the tasks so far on this path or below it. */
  readonly #within = new Map<string, Promise<unknown>>()

  /** All paths lie below `root`. */
  constructor(root: string) {
    this.#root = root
  }

  run<T>(paths: readonly string[], task: () => Promise<T>): Promise<T> {
    const earlier = paths.flatMap((path) => [
      this.#within.get(path),
      ...this.#foldersOf(path).map((folder) => this.#at.get(folder)),
    ])
    const done = Promise.all(earlier).then(task)
    const end = done.catch(() => {})
    for (const path of paths) {
      keep(this.#at, path, end)
      for (const place of [path, ...this.#foldersOf(path)]) keep(this.#within, place, end)
    }
    return done
  }

  #foldersOf(path: string): string[] {
    const folder = dirname(path)
    return folder === this.#root ? [] : [folder, ...this.#foldersOf(folder)]
  }
}

function keep(ends: Map<string, Promise<unknown>>, path: string, end: Promise<unknown>): void {
  const all = Promise.all([ends.get(path), end])
  ends.set(path, all)
  void all.then(() => {
    if (ends.get(path) === all) ends.delete(path)
  })
}
