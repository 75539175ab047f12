import { logger } from '#app/arch/logger.ts'
import { isJsonMap, type Json, readJson } from '#app/arch/records/readJson.ts'
import { type Cookie, restoreCookie } from '#app/http/Cookie.ts'
import { platform } from '#app/platform/platform.ts'

/**
 * The files of the cookie jar: ".domains" for the cookies that a domain shares, one file for each
 * host with its own, and ".index" for the names of those hosts.
 */
export async function readCookies(folder: string): Promise<Cookie[]> {
  const [index, domains] = await Promise.all([
    readFile(`${folder}/.index`),
    readFile(`${folder}/.domains`),
  ])
  const hosts = (Array.isArray(index) ? index : []).map(String).filter(isFileName)
  const own = await Promise.all(
    hosts.map(async (host) => restore(await readFile(`${folder}/${host}`), host, true)),
  )
  const shared = entriesOf(domains).map(([domain, paths]) => restore(paths, domain, false))
  return [...own, ...shared].flat()
}

/** Writes anew what holds the cookies of this host, or those that domains share. */
export function writeCookies(folder: string, cookies: readonly Cookie[], host?: string): void {
  if (host === undefined) {
    const shared = cookies.filter(({ isHostOnly }) => !isHostOnly)
    write(`${folder}/.domains`, group(shared, 'domain', byPath))
  } else if (isFileName(host)) {
    const own = cookies.filter(({ isHostOnly }) => isHostOnly)
    write(`${folder}/${host}`, byPath(own.filter(({ domain }) => domain === host)))
    write(`${folder}/.index`, Object.keys(group(own, 'domain', byPath)).filter(isFileName))
  }
}

/** A host's name becomes that of a file, but never one of the jar's own, or a way out. */
function isFileName(host: string): boolean {
  return /^[^./\\:][^/\\:]*$/.test(host)
}

function byPath(cookies: readonly Cookie[]): object {
  return group(cookies, 'path', (same) =>
    Object.fromEntries(same.map(({ name, source }) => [name, source])),
  )
}

function group(
  cookies: readonly Cookie[],
  field: 'domain' | 'path',
  describe: (cookies: readonly Cookie[]) => object,
): object {
  const values = new Set(cookies.map((cookie) => cookie[field]))
  return Object.fromEntries(
    [...values].map((value) => [value, describe(cookies.filter((each) => each[field] === value))]),
  )
}

function restore(paths: Json, domain: string, isHostOnly: boolean): Cookie[] {
  return entriesOf(paths).flatMap(([path, cookies]) =>
    entriesOf(cookies).flatMap(([, source]) => {
      const cookie = restoreCookie(String(source))
      return cookie ? [{ ...cookie, domain, path, isHostOnly }] : []
    }),
  )
}

function entriesOf(json: Json): [string, Json][] {
  return isJsonMap(json) ? Object.entries(json) : []
}

/** One that is missing or damaged holds nothing. */
async function readFile(path: string): Promise<Json> {
  try {
    return readJson(await platform.files.readText(path))
  } catch {
    return null
  }
}

/** Nobody waits for it: the phone writes in order. */
function write(path: string, json: object): void {
  platform.files.writeText(path, JSON.stringify(json)).catch((error: unknown) => {
    logger.e('Cookies were not kept', error)
  })
}
