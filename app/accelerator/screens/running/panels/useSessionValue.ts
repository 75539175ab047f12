import { useEffect, useState } from 'react'
import type { EventStream } from '#app/arch/EventStream.ts'

/** What the session tells once a second. It stands still while there is no connection. */
export function useSessionValue<T>(
  connected: boolean,
  stream: Pick<EventStream<T>, 'listen'>,
  read: () => T,
): T {
  const [value, setValue] = useState(read)
  useEffect(() => {
    if (!connected) return
    setValue(read)
    return stream.listen((event) => setValue(event))
  }, [connected, stream, read])
  return value
}
