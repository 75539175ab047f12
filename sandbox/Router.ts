/*
 * Turns a request into an answer by way of the features' endpoints. `answer` looks up the
 * endpoint, runs its checks and handler, and turns whatever is thrown into an answer, so callers
 * needn't catch. The endpoints are loaded at the first request and then kept; changes lie over
 * them and can come and go at any time. The replay guard is shared by all requests, as it has to
 * remember earlier ones.
 */
import { Envelope, PlainAnswer } from '#sandbox/answers.ts'
import { encipherResult, openBody } from '#sandbox/encryption.ts'
import type { Endpoint, Handler, Surroundings } from '#sandbox/Feature.ts'
import { features } from '#sandbox/features.ts'
import { Refusal } from '#sandbox/Refusal.ts'
import { ReplayGuard } from '#sandbox/ReplayGuard.ts'
import type { SandboxRequest } from '#sandbox/SandboxRequest.ts'
import { checkSignature } from '#sandbox/signature.ts'

/** Finds the endpoint of a request, checks what a server would check, and lets it answer. */
export class Router {
  readonly #surroundings: Surroundings
  readonly #guard = new ReplayGuard()
  readonly #changes: { readonly key: string; readonly endpoint: Endpoint }[] = []
  #endpoints: Promise<ReadonlyMap<string, Endpoint>> | undefined

  constructor(surroundings: Surroundings) {
    this.#surroundings = surroundings
  }

  /** Replaces an answer until the returned function is called. Checks that it doesn't name stay. */
  change(method: string, path: string, answer: Endpoint | Handler): () => void {
    const change = { key: endpointKey(method, path), endpoint: toEndpoint(answer) }
    // The newest goes to the front, where `#find` meets it first. Taking it back uncovers the one
    // before.
    this.#changes.unshift(change)
    return () => {
      // Looks for this very object, so changes may be taken back in any order, and a second call
      // does nothing.
      const at = this.#changes.indexOf(change)
      if (at >= 0) this.#changes.splice(at, 1)
    }
  }

  async answer(request: SandboxRequest): Promise<PlainAnswer> {
    try {
      const endpoint = await this.#find(request)
      return endpoint ? await this.#run(endpoint, request) : new PlainAnswer(404)
    } catch (error) {
      // A refusal is an expected outcome and tells the client its reason; other errors are logged
      // and answered with a bare 500.
      if (error instanceof Refusal) return send(new Envelope('failed', { msg: error.message }), 403)
      console.error(`The sandbox failed at ${request.method} ${request.path}:`, error)
      return new PlainAnswer(500)
    }
  }

  async #find({ method, path }: SandboxRequest): Promise<Endpoint | undefined> {
    // Keeps the promise, not its result, so requests that arrive during loading share it. Loading
    // twice would make the features twice, each with a memory of its own.
    this.#endpoints ??= loadEndpoints(this.#surroundings)
    const endpoints = await this.#endpoints
    const exact = endpointKey(method, path)
    const anyName = exact.replace(/[^/]+$/, '*')
    const usual = endpoints.get(exact) ?? endpoints.get(anyName)
    // Here age decides instead: a newer change for `*` goes before an older exact one.
    const change = this.#changes.find(({ key }) => key === exact || key === anyName)
    // A bare handler replaces only `handle`, so `open`, `login` and `enciphered` stay as they
    // were. Without a usual endpoint the change stands alone.
    return change ? { ...usual, ...change.endpoint } : usual
  }

  async #run(endpoint: Endpoint, request: SandboxRequest): Promise<PlainAnswer> {
    if (!endpoint.open) checkSignature(request, this.#guard)
    const { time_ } = request.query
    // Only requests that carry a time have a body to open. If opening throws, the guard isn't
    // asked and `sid` isn't used up here.
    if (time_ !== undefined) {
      const { form } = request
      request.body = openBody(form, time_)
      this.#guard.check(String(form.sid), time_)
    }
    if (endpoint.login && !request.user) return send(new Envelope('login', { msg: '请先登录' }))

    const answer = await endpoint.handle(request)
    // Goes out as it is, so `enciphered` has no effect on it.
    if (answer instanceof PlainAnswer) return answer
    const envelope = answer instanceof Envelope ? answer : new Envelope('ok', { result: answer })
    // A null result has nothing to hide and is sent without the `f` mark.
    if (!endpoint.enciphered || envelope.result === null) return send(envelope)
    return send({ ...envelope, result: encipherResult(envelope.result), f: true })
  }
}

async function loadEndpoints(surroundings: Surroundings): Promise<ReadonlyMap<string, Endpoint>> {
  const endpoints = new Map<string, Endpoint>()
  for (const feature of await Promise.all(features.map((load) => load()))) {
    for (const [name, answer] of Object.entries(feature(surroundings))) {
      const [method = '', path = ''] = name.split(' ')
      const key = endpointKey(method, path)
      // Otherwise the later feature would silently replace the earlier one.
      if (endpoints.has(key)) throw new Error(`Two features answer ${key}`)
      endpoints.set(key, toEndpoint(answer))
    }
  }
  return endpoints
}

/**
 * Used for endpoints, changes and requests alike, so that `/a/` and `/a` meet under one key.
 */
function endpointKey(method: string, path: string): string {
  return `${method} ${path.replace(/\/$/, '')}`
}

function toEndpoint(answer: Endpoint | Handler): Endpoint {
  return typeof answer === 'function' ? { handle: answer } : answer
}

function send(envelope: object, code = 200): PlainAnswer {
  return new PlainAnswer(code, JSON.stringify(envelope), {
    'content-type': 'application/json; charset=utf-8',
  })
}
