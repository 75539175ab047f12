import type { Either } from '#app/arch/Either.ts'
import type { Json } from '#app/arch/records/readJson.ts'
import { brimloApiClient } from '#app/http/clients.ts'
import type { RemoteException } from '#app/http/RemoteException.ts'
import type { Result } from '#app/http/Result.ts'

/** Ends the login on the provider's side; answers whether it agreed. */
export async function logout(): Promise<boolean> {
  const answer = await brimloApiClient.getResult('/account/logout')
  return answer.ok && answer.value.status === 'ok'
}

/** Asks for a device token ("brimlo_token"), for what the device check found out, if anything. */
export function reobtainQztToken(boxData = ''): Promise<Either<RemoteException, Result<Json>>> {
  const data = boxData === '' ? undefined : { box_data: boxData }
  return brimloApiClient.postResult('/rc/box_data/callback', data)
}
