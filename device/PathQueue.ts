import { sep } from 'node:path'

interface Call {
  readonly paths: readonly string[]
  readonly done: Promise<unknown>
}

/**
 * Runs tasks on files side by side, but in the order in which they came where they touch the same
 * file, or a folder and something inside it.
 */
export class PathQueue {
  readonly #calls = new Set<Call>()

  run<T>(paths: readonly string[], task: () => Promise<T>): Promise<T> {
    const earlier = [...this.#calls].filter((call) => meet(call.paths, paths))
    const done = Promise.allSettled(earlier.map((call) => call.done)).then(task)
    const call = { paths, done }
    this.#calls.add(call)
    const leave = () => this.#calls.delete(call)
    done.then(leave, leave)
    return done
  }
}

function meet(some: readonly string[], others: readonly string[]): boolean {
  return some.some((one) => others.some((other) => holds(one, other) || holds(other, one)))
}

function holds(folder: string, path: string): boolean {
  return path === folder || path.startsWith(folder + sep)
}
