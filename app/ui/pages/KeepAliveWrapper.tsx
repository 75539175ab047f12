import { createContext, type ReactNode, useContext, useLayoutEffect } from 'react'

/** Keeps the page around alive while it is out of sight, until the answer is called. */
export const KeepAliveContext = createContext<(() => () => void) | undefined>(undefined)

/** A view that a page view keeps, with its state, when another page is shown. */
export function KeepAliveWrapper(props: { keepAlive: boolean; children: ReactNode }) {
  const { keepAlive, children } = props
  const hold = useContext(KeepAliveContext)
  useLayoutEffect(() => (keepAlive ? hold?.() : undefined), [hold, keepAlive])
  return children
}
