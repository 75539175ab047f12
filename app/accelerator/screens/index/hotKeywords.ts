/*
 * Loads the hot search words once a frame has passed, and offers them through a provider.
 */
import { getHotSearchKeywords } from '#app/accelerator/engine/data/accRepository.ts'
import { afterFrame } from '#app/arch/afterFrame.ts'
import { unwrap } from '#app/arch/Either.ts'
import { AsyncNotifier } from '#app/arch/providers/AsyncNotifier.ts'
import { provider } from '#app/arch/providers/provider.ts'

class HotKeywords extends AsyncNotifier<readonly string[]> {
  protected async build(): Promise<readonly string[]> {
    // The first games come first.
    await afterFrame()
    // A result without a value becomes an empty list, so readers always get a list from a
    // successful load.
    return unwrap(await getHotSearchKeywords()) ?? []
  }
}

/** What players search for most. */
export const hotKeywords = provider('hotKeywords', HotKeywords)
