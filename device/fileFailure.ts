import { getSystemErrorMap } from 'node:util'
import { PlatformException } from '#app/platform/PlatformException.ts'

const codes: Readonly<Record<string, string>> = {
  ENOENT: 'not_found',
  EACCES: 'refused',
  EPERM: 'refused',
  EEXIST: 'exists',
  ENOTEMPTY: 'exists',
}

/** A failed file system call as the application sees it; the system's own text names real paths. */
export function fileFailure(error: unknown): unknown {
  const { code, errno } = error as NodeJS.ErrnoException
  if (code === undefined || errno === undefined) return error
  const text = getSystemErrorMap().get(errno)?.[1] ?? null
  return new PlatformException(codes[code] ?? code, text)
}
