import Database from 'better-sqlite3'

/**
 * Makes this process the only one that holds the lock file at `path`, until it gives it back or
 * ends, however it ends. Answers how to give it back; nothing when another one holds it.
 */
export function claim(path: string): (() => void) | undefined {
  // Node.js itself can't lock a file. The database does it through each system's own locks.
  const lock = new Database(path, { timeout: 0 })
  try {
    lock.exec('BEGIN EXCLUSIVE')
  } catch (error) {
    lock.close()
    if ((error as { code?: string }).code === 'SQLITE_BUSY') return undefined
    throw error
  }
  return () => {
    lock.close()
  }
}
