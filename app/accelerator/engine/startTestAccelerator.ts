/*
 * Brings up the test services, the HTTP client and a login, in this order, so that the login finds
 * the other two in place. The caller gets the log to inspect and an empty provider container.
 */
import { markAccRequest } from '#app/accelerator/engine/data/markAccRequest.ts'
import { openAccAnswer } from '#app/accelerator/engine/data/openAccAnswer.ts'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import { initHttpService } from '#app/http/clients.ts'
import { startTestServices } from '#app/services/startTestServices.ts'

/** For Node tests: an application that asks as the accelerator does, with this user signed in. */
export async function startTestAccelerator(login: {
  readonly brimlo_id: string
  readonly pkey: string
}) {
  const log = await startTestServices()
  initHttpService({ interceptors: [markAccRequest, openAccAnswer], statusHandlers: [] })
  await IBrimloAuthService.get.login(login.brimlo_id, login.pkey)
  // The login belongs to the service and not to this container, so a test can create a second
  // container to imitate a restart with the user still signed in.
  return { log, container: new ProviderContainer() }
}
