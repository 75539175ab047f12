import { useState } from 'react'

/** A view's own value, which takes over the given one whenever that changes. */
export function useOwnValue<T>(given: T): readonly [T, (value: T) => void] {
  const [value, setValue] = useState(given)
  const [former, setFormer] = useState(given)
  if (!Object.is(given, former)) {
    setFormer(given)
    setValue(given)
  }
  return [value, setValue]
}
