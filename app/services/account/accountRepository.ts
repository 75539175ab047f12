/*
 * Sends a report of a given type, with optional data, to the data host and answers with either the
 * failure or the result.
 */
import { currentApi } from '#app/arch/BrimloApi.ts'
import type { Either } from '#app/arch/Either.ts'
import type { JsonMap } from '#app/arch/records/readJson.ts'
import type { RequestMethod } from '#app/http/ApiRequest.ts'
import { brimloApiClient } from '#app/http/clients.ts'
import type { RemoteException } from '#app/http/RemoteException.ts'
import type { Result } from '#app/http/Result.ts'

/** Tells the provider's data host something of one type: 104 are tracked events. */
export function dataReport(
  type: number,
  { data, method = 'POST' }: { readonly data?: JsonMap; readonly method?: RequestMethod } = {},
): Promise<Either<RemoteException, Result>> {
  // The host is looked up on each call, so a report follows the current API. Methods other than
  // POST carry no `encrypt` option.
  return brimloApiClient.requestResult(method, `${currentApi().data}/account/data_report/`, {
    queryParameters: { type },
    data,
    options: { showToast: false, ...(method === 'POST' && { encrypt: 'aes' }) },
  })
}
