import { currentApi } from '#app/arch/BrimloApi.ts'
import { Flavor } from '#app/arch/Flavor.ts'
import { ApiClient } from '#app/http/ApiClient.ts'
import { type ApiRequest, chain, type Interceptor } from '#app/http/ApiRequest.ts'
import { addBasics } from '#app/http/interceptors/addBasics.ts'
import { addDeviceInfo } from '#app/http/interceptors/addDeviceInfo.ts'
import { addDeviceToken } from '#app/http/interceptors/addDeviceToken.ts'
import { addLogin } from '#app/http/interceptors/addLogin.ts'
import { encryptBody } from '#app/http/interceptors/encryptBody.ts'
import { keepCookies } from '#app/http/interceptors/keepCookies.ts'
import { logTraffic } from '#app/http/interceptors/logTraffic.ts'
import { redirectToMock } from '#app/http/interceptors/redirectToMock.ts'
import { refuseProxy } from '#app/http/interceptors/refuseProxy.ts'
import { requireNetwork } from '#app/http/interceptors/requireNetwork.ts'
import { runAnswerProtocol } from '#app/http/interceptors/runAnswerProtocol.ts'
import { signRequest } from '#app/http/interceptors/signRequest.ts'
import { sendRequest } from '#app/http/sendRequest.ts'
import { type ApiStatusHandler, settleStatus } from '#app/http/settleStatus.ts'
import { statusHandlers } from '#app/http/statusHandlers.ts'
import { hosts } from '#app/platform/surroundings.ts'

let ownInterceptors: readonly Interceptor[] = []
let settle = settleStatus(statusHandlers)

/** Adds what the application itself does with each request and with further statuses. */
export function initHttpService(own: {
  readonly interceptors: readonly Interceptor[]
  readonly statusHandlers: readonly ApiStatusHandler[]
}): void {
  ownInterceptors = own.interceptors
  settle = settleStatus([...statusHandlers, ...own.statusHandlers])
}

/** Those that say who asks, in their order: what is signed must stand by then. */
function preparing(): readonly Interceptor[] {
  return [
    addDeviceInfo,
    addDeviceToken,
    addLogin,
    signRequest,
    runAnswerProtocol,
    ...(Flavor.isTest ? [redirectToMock] : []),
    ...ownInterceptors,
    addBasics,
  ]
}

function providerClient(baseUrl: () => string): ApiClient {
  return new ApiClient(
    baseUrl,
    (request) =>
      chain(
        [requireNetwork, refuseProxy, ...preparing(), keepCookies, logTraffic, encryptBody],
        sendRequest,
      )(request),
    (...answer) => settle(...answer),
  )
}

/** Asks the provider's API, or another host, which then learns nothing about the user. */
export const brimloApiClient = providerClient(() => currentApi().api)

/** Asks the API of the provider's chat. */
export const brimloVoiceApiClient = providerClient(() => `https://${hosts().chat}`)

/** Asks any host by its whole address, and leaves the answer as it is. */
export const rawApiClient = new ApiClient(
  () => '',
  chain([requireNetwork, keepCookies, logTraffic], sendRequest),
)

/** Signs an address like a request to it, so that a web page can open it. */
export async function preResolveUrl(url: string | URL): Promise<URL> {
  const request: ApiRequest = {
    method: 'GET',
    url: new URL(url),
    headers: new Headers(),
    body: undefined,
    options: {},
  }
  const end = () => Promise.reject(new Error('Nothing is sent'))
  await chain(preparing(), end)(request).catch(() => {})
  return request.url
}
