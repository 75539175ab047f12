import { currentApi } from '#app/arch/BrimloApi.ts'
import { ApiClient, type Settle } from '#app/http/ApiClient.ts'
import { chain, type Interceptor, type Send } from '#app/http/ApiRequest.ts'
import { sendRequest } from '#app/http/sendRequest.ts'
import { type ApiStatusHandler, settleStatus } from '#app/http/settleStatus.ts'

interface HttpOptions {
  /** The application's own, behind those that every request passes. */
  readonly interceptors?: readonly Interceptor[]
  /** Take care of further statuses. */
  readonly statusHandlers?: readonly ApiStatusHandler[]
}

let send: Send = sendRequest
let settle: Settle = async (response) => response

/** Sets the way that every request to the provider takes. Called once, at start-up. */
export function initHttpService({ interceptors = [], statusHandlers = [] }: HttpOptions): void {
  send = chain(interceptors, sendRequest)
  settle = settleStatus(statusHandlers)
}

/** Asks the provider's API: signed, with the user's cookies. */
export const brimloApiClient = new ApiClient(
  () => currentApi().api,
  (request) => send(request),
  (...answer) => settle(...answer),
)

/** Asks any host, by its whole address; tells it nothing about the user. */
export const rawApiClient = new ApiClient(() => '', sendRequest)
