import { PlatformException } from '#app/platform/PlatformException.ts'
import { fileFailure } from '#device/fileFailure.ts'

const invalid = /^(ERR_INVALID_URL|UND_ERR_INVALID_ARG|UND_ERR_NOT_SUPPORTED)$/
/** Failures of the disk under an open file, which don't name it. */
const disk = /^E(NOSPC|DQUOT|FBIG|IO)$/
const badCertificate = /CERT|LEAF_SIGNATURE|INVALID_CA|INVALID_PURPOSE|PATH_LENGTH/

/** Why a request failed, as the contract tells it. */
export function httpFailure(error: unknown): PlatformException {
  if (error instanceof PlatformException) return error
  const { code = '', message, cause, path } = error as NodeJS.ErrnoException
  // An aborted stream names its reason as the cause.
  if (cause instanceof PlatformException) return cause
  if (path !== undefined || disk.test(code)) return httpFailure(fileFailure(error))
  return new PlatformException(codeOf(code), message || code)
}

function codeOf(code: string): string {
  if (invalid.test(code)) return 'invalid'
  if (badCertificate.test(code)) return 'bad_certificate'
  return code === 'ETIMEDOUT' ? 'connect_timeout' : 'connection'
}
