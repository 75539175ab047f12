import { inject } from 'vitest'
import { Connection } from '#app/platform/Connection.ts'
import { connectPlatform } from '#app/platform/platform.ts'
import { openSocket } from '#app/platform/socketTransport.ts'

/**
 * For tests that run in Chromium: connects `platform` to a new phone with a provider. Answers how
 * to play its owner, with the calls of the owner's panel: `await owner('pressBack')`.
 */
export async function connectTestPhone(): Promise<
  (method: string, ...args: unknown[]) => Promise<unknown>
> {
  const phones = inject('phones')
  const name = crypto.randomUUID()
  connectPlatform(await openSocket(`${phones}/phone/${name}`))
  const owner = new Connection(await openSocket(`${phones}/owner/${name}`))
  return (method, ...args) => owner.call('owner', method, args)
}
