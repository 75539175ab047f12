import { VpnService } from '#app/accelerator/engine/vpn/VpnService.ts'
import { useSessionValue } from '#app/accelerator/screens/running/panels/useSessionValue.ts'

const { instance: service } = VpnService
const readTime = () => service.timeSinceEstablished

/** How long the tunnel has been up. */
export function ElapsedTime({ connected }: { connected: boolean }) {
  const time = useSessionValue(connected, service.timeSinceEstablishedStream, readTime)
  return <time>{formatElapsed(time)}</time>
}

/** Milliseconds as "01:02:03"; hours go on: "26:00:00". */
export function formatElapsed(milliseconds: number): string {
  const seconds = Math.floor(milliseconds / 1000)
  return [seconds / 3600, (seconds / 60) % 60, seconds % 60]
    .map((part) => String(Math.floor(part)).padStart(2, '0'))
    .join(':')
}
