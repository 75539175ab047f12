import { createContext, useContext, useState } from 'react'

/** What a row remembers, kept by its list under the row's id. */
export const RowMemory = createContext<Map<string, unknown> | undefined>(undefined)

/**
 * State of a row that outlasts its drawing: whether its replies are open, whether it was reported.
 * `name` tells it from other states of the same row. Outside any list it is plain state.
 */
export function useRowState<T>(name: string, initial: T): [T, (value: T) => void] {
  const memory = useContext(RowMemory)
  const [value, setValue] = useState(() => (memory?.has(name) ? (memory.get(name) as T) : initial))
  const remember = (next: T) => {
    memory?.set(name, next)
    setValue(() => next)
  }
  return [value, remember]
}
