import { type Either, left, right } from '#app/arch/Either.ts'
import type { Json } from '#app/arch/records/readJson.ts'
import type {
  ApiOptions,
  ApiRequest,
  ApiResponse,
  RequestMethod,
  Send,
} from '#app/http/ApiRequest.ts'
import { RemoteException } from '#app/http/RemoteException.ts'
import { type Result, readResult } from '#app/http/Result.ts'
import { decodeError, toRemoteException } from '#app/http/toRemoteException.ts'
import { setParameters } from '#app/http/writeForm.ts'

type Values = Readonly<Record<string, unknown>>
type Decode<T> = (result: Json) => T

interface ApiCall {
  readonly queryParameters?: Values
  /** A form, unless the content type says otherwise. */
  readonly data?: unknown
  readonly options?: ApiOptions
}

/** Looks at an answer before its caller does; `again` sends the request once more. */
export type Settle = (
  response: ApiResponse,
  request: ApiRequest,
  again: (parameters: Values) => Promise<ApiResponse>,
) => Promise<ApiResponse>

/**
 * Asks the provider. No call throws: each answers what it got or a `RemoteException`. An envelope
 * comes with whatever status no handler took care of, "ok" and "failed" among them.
 */
export class ApiClient {
  readonly #baseUrl: () => string
  readonly #send: Send
  readonly #settle: Settle

  constructor(baseUrl: () => string, send: Send, settle: Settle = async (response) => response) {
    this.#baseUrl = baseUrl
    this.#send = send
    this.#settle = settle
  }

  async requestResponse(
    method: RequestMethod,
    url: string,
    call: ApiCall = {},
  ): Promise<Either<RemoteException, ApiResponse>> {
    const request = makeRequest(method, this.resolve(url), call)
    try {
      return right(await this.#run(request))
    } catch (error) {
      return left(toRemoteException(error, request))
    }
  }

  /** The envelope of an answer, its result read by `decode`. */
  async requestResult<T = Json>(
    method: RequestMethod,
    url: string,
    { decode = (result) => result as T, ...call }: ApiCall & { readonly decode?: Decode<T> } = {},
  ): Promise<Either<RemoteException, Result<T>>> {
    const response = await this.requestResponse(method, url, call)
    if (!response.ok) return response
    try {
      return right(readResult(response.value.data, decode))
    } catch (cause) {
      return left(decodeError(cause, method, url))
    }
  }

  getResult<T = Json>(
    url: string,
    queryParameters?: Values,
    decode?: Decode<T>,
  ): Promise<Either<RemoteException, Result<T>>> {
    return this.requestResult('GET', url, {
      ...(queryParameters && { queryParameters }),
      ...(decode && { decode }),
    })
  }

  postResult<T = Json>(
    url: string,
    data?: unknown,
    call?: Omit<ApiCall, 'data'> & { readonly decode?: Decode<T> },
  ): Promise<Either<RemoteException, Result<T>>> {
    return this.requestResult('POST', url, { data, ...call })
  }

  /** Only what the envelope holds, if anything. */
  async getModel<T>(
    url: string,
    decode: Decode<T>,
    call?: ApiCall,
  ): Promise<Either<RemoteException, T | undefined>> {
    return modelOf(await this.requestResult('GET', url, { decode, ...call }))
  }

  async postModel<T>(
    url: string,
    decode: Decode<T>,
    data?: unknown,
    call?: Omit<ApiCall, 'data'>,
  ): Promise<Either<RemoteException, T | undefined>> {
    return modelOf(await this.requestResult('POST', url, { decode, data, ...call }))
  }

  /** The whole address of a path of this API. */
  resolve(url: string): URL {
    return new URL(/^https?:/.test(url) ? url : `${this.#baseUrl()}/${url.replace(/^\//, '')}`)
  }

  async #run(request: ApiRequest): Promise<ApiResponse> {
    // Interceptors change what they are given; another try begins with the request as it was.
    const response = await this.#send(copyOf(request))
    if (response.statusCode >= 400) {
      throw new RemoteException('serverUndefined', {
        httpErrorCode: response.statusCode,
        requestUrl: request.url.href,
        requestMethod: request.method,
      })
    }
    return this.#settle(response, request, (parameters) => {
      const next = copyOf(request)
      setParameters(next.url, parameters)
      return this.#run(next)
    })
  }
}

function makeRequest(
  method: RequestMethod,
  url: URL,
  { queryParameters = {}, data, options = {} }: ApiCall,
): ApiRequest {
  setParameters(url, queryParameters)
  const headers = new Headers(options.headers)
  const { contentType = headers.get('content-type') } = options
  headers.set('content-type', contentType ?? 'application/x-www-form-urlencoded')
  return { method, url, headers, body: data, options }
}

function copyOf(request: ApiRequest): ApiRequest {
  return { ...request, url: new URL(request.url), headers: new Headers(request.headers) }
}

function modelOf<T>(
  answer: Either<RemoteException, Result<T>>,
): Either<RemoteException, T | undefined> {
  return answer.ok ? right(answer.value.result) : answer
}
