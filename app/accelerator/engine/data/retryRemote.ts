import { wait } from '#app/arch/wait.ts'
import { RemoteException } from '#app/http/RemoteException.ts'

/**
 * Tries up to three times, because networks of phones come and go. What the provider refused, or
 * answered wrongly, isn't asked again.
 */
export async function retryRemote<T>(task: () => Promise<T>): Promise<T> {
  for (const pause of [400, 800]) {
    try {
      return await task()
    } catch (error) {
      if (!(error instanceof RemoteException) || error.answer) throw error
    }
    // Phones that lost the same network shouldn't all come back at once.
    const chance = 0.75 + Math.random() / 2
    await wait(pause * chance)
  }
  return task()
}
