import { KeyValueStorage } from '#app/arch/KeyValueStorage.ts'
import { logger } from '#app/arch/logger.ts'
import { platform } from '#app/platform/platform.ts'

/** The caches of older versions. */
const names = ['libCachedImageData', 'brimlo_api_cached_data', 'brimlo_video_cached']

/** When they were looked for last, in seconds since the epoch; forgotten after a day. */
const lastTimeKey = 'brimlo_legacy_cache_cleanup_at'
const day = 86_400_000
const patience = 5000

/** Frees the room that older versions took: a while after the start, and once a day at most. */
export function scheduleLegacyCacheCleanup(): void {
  if (KeyValueStorage.get.getObject(lastTimeKey, 'int') === undefined) {
    setTimeout(() => void clearLegacyCaches(), patience)
  }
}

async function clearLegacyCaches(): Promise<void> {
  KeyValueStorage.get.set(lastTimeKey, Math.floor(Date.now() / 1000), { ttl: day })
  try {
    await Promise.all(names.map(clear))
  } catch (error) {
    logger.f('Failed to clear legacy cache', error)
  }
}

async function clear(name: string): Promise<void> {
  const { support, temporary } = await platform.files.folders()
  const list = `${support}/${name}.json`
  // Without its list the folder isn't known to be a cache.
  if (await platform.files.stat(list)) {
    await platform.files.remove(list)
    await platform.files.remove(`${temporary}/${name}`)
  }
  logger.t(`Cleared legacy cache for ${name}`)
}
