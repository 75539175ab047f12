import { isAccPath } from '#app/accelerator/engine/data/isAccPath.ts'
import { currentApi } from '#app/arch/BrimloApi.ts'
import { getDeviceUniqueId } from '#app/arch/deviceIdentity.ts'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { prepareOwn, setQuery } from '#app/http/interceptors/prepareOwn.ts'
import { hosts } from '#app/platform/surroundings.ts'

/**
 * Says that the accelerator asks. All paths have the same base address: what the accelerator's host
 * doesn't answer goes to the community's, except in the test environment, where they are one.
 */
export const markAccRequest = prepareOwn('the accelerator’s mark', async (request) => {
  const { url, headers } = request
  const { brimloId, pkey } = IBrimloAuthService.get
  setQuery(request, {
    client_type: 'acc_mobile',
    is_normal: '0',
    pkey: pkey ?? '',
    uuid: await getDeviceUniqueId(brimloId),
  })
  headers.set('app-type', 'acc')
  const { production, community } = hosts()
  const { api, web } = currentApi()
  if (isAccPath(url.pathname)) headers.set('referer', `${web}/`)
  else if (url.origin === api && api === production.api) url.hostname = community
})
