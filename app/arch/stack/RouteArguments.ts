import { makeRoutePathWithQuery } from '#app/arch/routes/makeRoutePathWithQuery.ts'

/** What a page was opened with. */
export class RouteArguments {
  readonly path: string
  /** Values as they were handed over: some fit no address, such as pictures or records. */
  readonly data: unknown
  readonly #query: string
  readonly #parameters: Readonly<Record<string, unknown>> | undefined

  constructor(address: string, parameters?: Readonly<Record<string, unknown>>, data?: unknown) {
    const [path, query = ''] = address.split(/\?(.*)/s, 2)
    this.path = path as string
    this.data = data ?? parameters
    this.#query = query
    this.#parameters = parameters
  }

  /** The address's query as texts. Made when asked for: pages that take `data` never pay for it. */
  get query(): Readonly<Record<string, string>> {
    const text = makeRoutePathWithQuery(`?${this.#query}`, this.#parameters)
    return Object.fromEntries(new URLSearchParams(text))
  }
}
