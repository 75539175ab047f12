import { useEffect, useState } from 'react'

interface Stream<T> {
  listen(data: (event: T) => void): () => void
}

/** What the session tells once a second. It stands still while there is no connection. */
export function useSessionValue<T>(connected: boolean, stream: Stream<T>, read: () => T): T {
  const [value, setValue] = useState(read)
  useEffect(() => {
    if (!connected) return
    setValue(read)
    return stream.listen((event) => setValue(event))
  }, [connected, stream, read])
  return value
}
