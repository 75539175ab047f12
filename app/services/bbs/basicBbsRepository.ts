import type { Either } from '#app/arch/Either.ts'
import type { JsonMap } from '#app/arch/records/readJson.ts'
import { brimloApiClient } from '#app/http/clients.ts'
import type { RemoteException } from '#app/http/RemoteException.ts'
import type { Result } from '#app/http/Result.ts'

/** Tells which search results were seen and tapped. */
export function searchDataReport(
  items: readonly JsonMap[],
): Promise<Either<RemoteException, Result>> {
  return brimloApiClient.postResult(
    '/bbs/app/api/general/search/report',
    { items },
    // Nobody waits for it, so nobody is told.
    { options: { encrypt: 'aes', showToast: false } },
  )
}
