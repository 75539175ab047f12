import { remember } from '#app/arch/remember.ts'
import { type Cookie, readCookie } from '#app/http/Cookie.ts'
import { readCookies, writeCookies } from '#app/http/cookieFiles.ts'
import { siteOf } from '#app/http/siteOf.ts'
import { isWithin } from '#app/platform/hosts.ts'
import { platform } from '#app/platform/platform.ts'

/** The cookies of the application's requests. They outlive the process. */
export class CookieJar {
  #cookies: readonly Cookie[] = []

  readonly #open = remember(async () => {
    const { documents } = await platform.files.folders()
    const folder = `${documents}/.cookies/ie0/_ps1`
    this.#cookies = await readCookies(folder)
    return folder
  })

  /** The cookies for a request to this address: the host's own first, those of long paths first. */
  async load({ hostname, pathname, protocol }: URL, { allPaths = false } = {}): Promise<Cookie[]> {
    await this.#open()
    return this.#cookies
      .filter((cookie) => isFor(cookie, hostname) && (allPaths || covers(cookie.path, pathname)))
      .filter((cookie) => isAlive(cookie) && (protocol === 'https:' || !cookie.isSecure))
      .sort((a, b) => Number(b.isHostOnly) - Number(a.isHostOnly) || b.path.length - a.path.length)
  }

  /** All there are, for web pages that keep their own. */
  async loadAll(): Promise<readonly Cookie[]> {
    await this.#open()
    return this.#cookies.filter(isAlive)
  }

  /** Keeps what an answer of this address set, but nothing for hosts of somebody else. */
  async save(url: URL, headers: readonly string[]): Promise<void> {
    const folder = await this.#open()
    const site = siteOf(url.hostname)
    const set = headers
      .map((text) => readCookie(text, url))
      .filter((cookie) => cookie !== undefined)
      .filter((cookie) => isFor(cookie, url.hostname))
      .filter(({ isHostOnly, domain }) => isHostOnly || isWithin(domain, site))
    for (const cookie of set) {
      const others = this.#cookies.filter((old) => !isSame(old, cookie))
      this.#cookies = [...others, cookie].filter(isAlive)
    }
    if (set.some(({ isHostOnly }) => isHostOnly)) writeCookies(folder, this.#cookies, url.hostname)
    if (set.some(({ isHostOnly }) => !isHostOnly)) writeCookies(folder, this.#cookies)
  }

  /** Removes what this host would get, or everything. */
  async clear(host?: string): Promise<void> {
    const folder = await this.#open()
    if (host === undefined) {
      this.#cookies = []
      await platform.files.remove(folder)
    } else {
      this.#cookies = this.#cookies.filter((cookie) => !isFor(cookie, host))
      writeCookies(folder, this.#cookies, host)
      writeCookies(folder, this.#cookies)
    }
  }
}

function isAlive({ expiresDate }: Cookie): boolean {
  return expiresDate === null || expiresDate > Date.now()
}

function isSame(a: Cookie, b: Cookie): boolean {
  const fields = ['name', 'path', 'domain', 'isHostOnly'] as const
  return fields.every((field) => a[field] === b[field])
}

function isFor({ domain, isHostOnly }: Cookie, host: string): boolean {
  return isHostOnly ? domain === host : isWithin(host, domain)
}

/** "/a" covers "/a" and "/a/b", but not "/ab". */
function covers(cookiePath: string, path: string): boolean {
  return path === cookiePath || path.startsWith(cookiePath.replace(/\/?$/, '/'))
}
