/** What a remote call answers: it never throws to its caller. */
export type Either<Failure, Value> =
  { readonly ok: true; readonly value: Value } | { readonly ok: false; readonly error: Failure }

export function right<Value>(value: Value): Either<never, Value> {
  return { ok: true, value }
}

export function left<Failure>(error: Failure): Either<Failure, never> {
  return { ok: false, error }
}

/** The value, or the failure thrown: turns an answer into the error state of a provider. */
export function unwrap<Value>(either: Either<unknown, Value>): Value {
  if (either.ok) return either.value
  throw either.error
}
