/*
 * The last step of a client's chain: it writes the body, sends it through the phone, by way of the
 * system proxy if one is set, and decodes the answer as responseType asks. The status code is
 * passed on without being judged here.
 */
import { FormatException, type Json, readJson } from '#app/arch/records/readJson.ts'
import { requestBytes } from '#app/arch/requestBytes.ts'
import type { ApiRequest, ApiResponse } from '#app/http/ApiRequest.ts'
import { systemProxy } from '#app/http/systemProxy.ts'
import { writeForm } from '#app/http/writeForm.ts'

/**
 * Stands in for sendTimeout and receiveTimeout where the options leave them out; a caller can't
 * change connectTimeout.
 */
const patience = 30_000

/** Hands a request to the phone and reads the answer. */
export async function sendRequest(request: ApiRequest): Promise<ApiResponse> {
  const { method, url, headers, body, options } = request
  const content = writeBody(body, headers)
  const { followRedirects, sendTimeout = patience, receiveTimeout = patience } = options
  const proxy = await systemProxy()
  const answer = await requestBytes(
    {
      method,
      url: url.href,
      headers: [...headers],
      connectTimeout: patience,
      sendTimeout,
      receiveTimeout,
      ...(followRedirects !== undefined && { followRedirects }),
      ...(proxy && { proxy }),
    },
    content,
  )
  // Built from pairs, Headers keeps several set-cookie entries apart, which keepCookies relies on.
  return {
    data: readBody(answer.body, options.responseType ?? 'json'),
    statusCode: answer.status,
    headers: new Headers(answer.headers.map(([name, value]) => [name, value])),
    url: answer.url,
    redirects: answer.redirects,
  }
}

/**
 * Text and bytes go as they are. { id: 1 } becomes JSON only if the content-type header already
 * names json, otherwise a form.
 */
function writeBody(body: unknown, headers: Headers): string | Uint8Array | undefined {
  if (body === undefined || typeof body === 'string' || body instanceof Uint8Array) return body
  return headers.get('content-type')?.includes('json')
    ? JSON.stringify(body)
    : writeForm(body as Readonly<Record<string, unknown>>)
}

/**
 * For 'json', an empty body gives null, and text that can't be parsed comes back as a string
 * instead of failing the request.
 */
function readBody(body: Uint8Array, type: 'json' | 'plain' | 'bytes'): Json | Uint8Array {
  if (type === 'bytes') return body
  const text = new TextDecoder().decode(body)
  if (type === 'plain') return text
  if (text === '') return null
  try {
    return readJson(text)
  } catch (error) {
    if (error instanceof FormatException) return text
    throw error
  }
}
