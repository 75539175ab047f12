export type RequestMethod = 'GET' | 'POST' | 'PUT' | 'HEAD' | 'PATCH' | 'DELETE'

/** Wishes for one request. */
export interface ApiOptions {
  readonly responseType?: 'json' | 'plain' | 'bytes'
  readonly headers?: Readonly<Record<string, string>>
  /** Milliseconds; 30 s where nothing is said. */
  readonly receiveTimeout?: number
  readonly sendTimeout?: number
  readonly followRedirects?: boolean
  /** Forms unless told otherwise. */
  readonly contentType?: string
  /** Sends the cookies of the web pages along. */
  readonly needCookie?: boolean
  readonly encrypt?: 'aes' | 'des'
  /** Whether the user sees the answer's message; `true` by default. */
  readonly showToast?: boolean
  /** Doesn't run the protocol message that an answer may carry. */
  readonly skipProtocolHandling?: boolean
}

/** A request on its way to the provider. Interceptors change it. */
export interface ApiRequest {
  readonly method: RequestMethod
  url: URL
  readonly headers: Headers
  /** A form or JSON object, a text, bytes or nothing. */
  body: unknown
  readonly options: ApiOptions
}

export interface ApiResponse<T = unknown> {
  readonly data: T
  readonly statusCode: number
  readonly headers: Headers
  /** The address that answered in the end. */
  readonly url: string
  readonly redirects: readonly { readonly status: number; readonly location: string }[]
}

export type Send = (request: ApiRequest) => Promise<ApiResponse>

/** Stands between the callers and the network: changes requests, answers, or both. */
export type Interceptor = (request: ApiRequest, send: Send) => Promise<ApiResponse>

/** Sends a request through interceptors, the first one outermost. */
export function chain(interceptors: readonly Interceptor[], send: Send): Send {
  return interceptors.reduceRight<Send>(
    (next, interceptor) => (request) => interceptor(request, next),
    send,
  )
}
