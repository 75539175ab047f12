import type { Remote } from '#app/platform/Contract.ts'

/** Turns the methods of an object at the other end of a connection into calls. */
export function makeRemote<Group>(
  call: (method: string, args: readonly unknown[]) => Promise<unknown>,
): Remote<Group> {
  return byName(
    (method) =>
      (...args: unknown[]) =>
        call(method, args),
  ) as Remote<Group>
}

/** An object that makes each member at its first use. */
export function byName(make: (name: string) => unknown): object {
  const members: Record<string, unknown> = {}
  return new Proxy(members, {
    get(_, name: string) {
      members[name] ??= make(name)
      return members[name]
    },
  })
}
