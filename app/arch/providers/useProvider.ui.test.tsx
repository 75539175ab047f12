/*
 * Checks in a real browser that a view holds its provider while it is mounted and redraws when the
 * state changes. Tests render small views inside `Place`, change the basket through the container
 * and wait for the text to follow. The views and the tests must share one container, so both are
 * made anew before each test. Timers are real here, so short waits give an unwanted drop the time
 * to happen.
 */
import { type ReactNode, StrictMode, Suspense, use, useLayoutEffect } from 'react'
import { beforeEach, expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
import { Notifier } from '#app/arch/providers/Notifier.ts'
import { ProviderContainer } from '#app/arch/providers/ProviderContainer.ts'
import { provider } from '#app/arch/providers/provider.ts'
import { useProvider } from '#app/arch/providers/useProvider.ts'
import { ValueNotifier } from '#app/arch/ValueNotifier.ts'
import { ViewContext } from '#app/arch/ViewContext.ts'
import { ViewContextProvider } from '#app/arch/viewScopes.tsx'
import { wait } from '#app/arch/wait.ts'

class Basket extends Notifier<readonly string[]> {
  build() {
    return []
  }
  put(item: string) {
    this.state = [...this.state, item]
  }
}
const basket = provider('basket', Basket)

let container: ProviderContainer
let context: ViewContext

beforeEach(() => {
  container = new ProviderContainer()
  // `useProvider` passes a change on to React just while this is `true`.
  const shown = new ValueNotifier(true)
  context = new ViewContext({
    mounted: true,
    shown,
    stack: undefined,
    container,
    opener: undefined,
    close: () => {},
  })
})

/**
 * In development, strict mode ends and restarts effects right after mounting, so the provider must
 * also outlive a release that is followed by a new hold.
 */
function Place({ children }: { children: ReactNode }) {
  return (
    <StrictMode>
      <ViewContextProvider context={context}>{children}</ViewContextProvider>
    </StrictMode>
  )
}

function Items() {
  return <p>{useProvider(basket()).join(' ') || 'nothing'}</p>
}

test('a provider lives as long as a view shows it, and no longer', async () => {
  const screen = await render(<Items />, { wrapper: Place })
  const made = container.notifier(basket())
  await wait(20)
  expect(container.find(basket())).toBe(made)
  made.put('pear')
  await expect.element(screen.getByText('pear')).toBeVisible()
  await screen.unmount()
  await expect.poll(() => container.find(basket())).toBeUndefined()
})

test('what changes before a view listens isn’t missed', async () => {
  function Early() {
    // Layout effects run before ordinary ones, so this change can come before the view listens.
    // Strict mode may run it twice, and the pattern below accepts 'plum plum' too.
    useLayoutEffect(() => {
      container.notifier(basket()).put('plum')
    }, [])
    return null
  }
  const screen = await render(
    <>
      <Items />
      <Early />
    </>,
    { wrapper: Place },
  )
  await expect.element(screen.getByText(/plum/)).toBeVisible()
})

test('a view that React hides while another one loads keeps its provider', async () => {
  let arrive: (text: string) => void = () => {}
  // Made once, outside the view: a new promise at each render would make `use` wait again.
  const text = new Promise<string>((resolve) => {
    arrive = resolve
  })
  function Late({ waits }: { waits: boolean }) {
    return waits ? use(text) : 'early'
  }
  const views = (waits: boolean) => (
    <Suspense fallback="loading">
      <Items />
      <Late waits={waits} />
    </Suspense>
  )
  const screen = await render(views(false), { wrapper: Place })
  container.notifier(basket()).put('fig')
  await screen.rerender(views(true))
  // Had hiding released the provider, it would be gone by now and 'fig' with it.
  await wait(20)
  arrive('late')
  await expect.element(screen.getByText('fig')).toBeVisible()
  container.notifier(basket()).put('lime')
  await expect.element(screen.getByText('fig lime')).toBeVisible()
})

test('a pick may make something new at each call', async () => {
  function Kinds() {
    // A new `Set` is never identical to the last one, so a comparison by identity alone would see
    // a change at each read.
    return <p>{useProvider(basket(), (items) => new Set(items)).size}</p>
  }
  const screen = await render(<Kinds />, { wrapper: Place })
  await expect.element(screen.getByText('0')).toBeVisible()
  container.notifier(basket()).put('kiwi')
  await expect.element(screen.getByText('1')).toBeVisible()
})
