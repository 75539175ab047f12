import { AppEvent } from '#app/arch/AppEvent.ts'
import { md5Convert } from '#app/arch/crypto/md5.ts'
import { downloadFile } from '#app/arch/downloadFile.ts'
import { scheduleLegacyCacheCleanup } from '#app/arch/scheduleLegacyCacheCleanup.ts'
import { platform } from '#app/platform/platform.ts'

const maxFiles = 200
const maxBytes = 10 * 2 ** 30
const maxAge = 30 * 24 * 3_600_000

const underWay = new Map<string, Promise<string>>()

/**
 * Files of the network as files of the phone, for whoever saves, shares or reads them. Views don't
 * need it: they show what `mediaAddress` gives.
 */
export const BrimloCacheManager = {
  /** The path of the file with this address, which is fetched unless it is there. */
  getSingleFile(url: string): Promise<string> {
    let file = underWay.get(url)
    if (!file) {
      file = fetchOnce(url).finally(() => underWay.delete(url))
      underWay.set(url, file)
    }
    return file
  },

  /** The path of the file if it is there. */
  async getFileFromCache(url: string): Promise<string | undefined> {
    const path = await pathOf(url)
    const file = await platform.files.stat(path)
    return file && Date.now() - file.modified < maxAge ? path : undefined
  },

  async emptyCache(): Promise<void> {
    await platform.files.remove(await folder())
  },

  async onAppEvent(event: AppEvent): Promise<void> {
    if (event === AppEvent.appStartup) scheduleLegacyCacheCleanup()
    // The next user doesn't find what this one looked at.
    if (event === AppEvent.loggedOut) await BrimloCacheManager.emptyCache()
  },
}

async function fetchOnce(url: string): Promise<string> {
  const cached = await BrimloCacheManager.getFileFromCache(url)
  if (cached) return cached
  const path = await pathOf(url)
  // Only a whole and successful answer gets the name under which it is found.
  await downloadFile(url, `${path}.new`)
  await platform.files.rename(`${path}.new`, path)
  await removeOldest()
  return path
}

async function removeOldest(): Promise<void> {
  const path = await folder()
  const files = await platform.files.list(path)
  const newestFirst = files.sort((a, b) => b.modified - a.modified)
  let bytes = 0
  for (const [at, { name, size, modified }] of newestFirst.entries()) {
    bytes += size
    const isOld = Date.now() - modified > maxAge
    if (at >= maxFiles || bytes > maxBytes || isOld) await platform.files.remove(`${path}/${name}`)
  }
}

/** Keeps the ending, by which others tell what kind of file it is. */
async function pathOf(url: string): Promise<string> {
  const ending = /\.\w{1,5}(?=$|[?#])/.exec(url)?.[0] ?? ''
  return `${await folder()}/${md5Convert(url)}${ending}`
}

async function folder(): Promise<string> {
  return `${(await platform.files.folders()).cache}/brimlo_cached_data`
}
