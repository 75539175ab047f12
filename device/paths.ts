import { join } from 'node:path'
import type { Folders } from '#app/platform/contract/storage.ts'
import { PlatformException } from '#app/platform/PlatformException.ts'

/** The application's folders, as it sees them. Each lies under the phone's data folder. */
export const folders: Folders = {
  cache: '/cache',
  support: '/support',
  documents: '/documents',
  temporary: '/temporary',
  databases: '/databases',
}

const roots = new Set(Object.values(folders))

/**
 * The real path of one of the application's files. Everything that names a file for the
 * application goes through here: a path outside its folders fails with "refused".
 */
export function realPath(data: string, path: string): string {
  const [before, root, ...parts] = path.replace(/\/+$/, '').split('/')
  const plain = before === '' && roots.has(`/${root}`) && parts.every(isPlainName)
  if (!plain) throw new PlatformException('refused', 'Not one of the application’s folders')
  return join(data, 'files', String(root), ...parts)
}

/**
 * Whether a text can stand as one name in a path: no way up, no separator of any system. Windows
 * takes ".. " for "..", too.
 */
export function isPlainName(name: string): boolean {
  return !/^[. ]*$|[/\\:\0]/.test(name)
}
