/*
 * Mounts the hook in an empty component and tries each way back on a stack of two pages. Before
 * each case the phone is connected first, then a new stack is made and rendered, since the hook
 * subscribes to the phone as it mounts.
 */
import { beforeEach, expect, test } from 'vitest'
import { userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import { EntryStack } from '#app/arch/stack/EntryStack.ts'
import { connectTestPhone } from '#app/platform/connectTestPhone.ts'
import { openHandle, platform } from '#app/platform/platform.ts'
import { useSystemBack } from '#app/ui/phone/useSystemBack.ts'

const page = { view: null, opaque: true, transition: 'none', duration: 0 } as const

function Application({ stack }: { stack: EntryStack }) {
  useSystemBack(stack)
  return null
}

let owner: Awaited<ReturnType<typeof connectTestPhone>>
let stack: EntryStack

beforeEach(async () => {
  owner = await connectTestPhone()
  stack = new EntryStack(new ProviderContainer())
  await render(<Application stack={stack} />)
  // Calls are answered in order: once this one is, the phone knows whom to tell.
  await platform.lifecycle.watchBack(openHandle({ back: () => {} }))
})

test.each<[string, () => unknown]>([
  ['the phone’s own', () => owner('pressBack')],
  ['the browser’s', () => history.back()],
  ['the Escape key', () => userEvent.keyboard('{Escape}')],
])('%s way back closes the top page', async (_, goBack) => {
  // Two pages, so that closing exactly one leaves `first` on top. `history.back()` returns before
  // its `popstate` event arrives, so the stack is polled rather than read at once.
  const first = stack.push(page)
  stack.push(page)
  await goBack()
  await expect.poll(() => stack.top).toBe(first)
})
