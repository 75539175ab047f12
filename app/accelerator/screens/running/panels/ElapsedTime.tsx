/*
 * Shows the tunnel's uptime as text, giving useSessionValue both the service's stream and a way to
 * read the present time.
 */
import { VpnService } from '#app/accelerator/engine/vpn/VpnService.ts'
import { useSessionValue } from '#app/accelerator/screens/running/panels/useSessionValue.ts'
import { formatElapsed } from '#app/arch/dates.ts'

const { instance: service } = VpnService
/**
 * Outside the component, so it is the same function in every render.
 */
const readTime = () => service.timeSinceEstablished

/** How long the tunnel has been up. */
export function ElapsedTime({ connected }: { connected: boolean }) {
  const time = useSessionValue(connected, service.timeSinceEstablishedStream, readTime)
  return <time>{formatElapsed(time)}</time>
}
