import { expect, test } from 'vitest'
import { regions } from '#sandbox/content/regions.ts'
import { startGateways } from '#sandbox/gateways.ts'

test('every region is reached through several gateways that run, and faster than without', async () => {
  const gateways = await startGateways()
  for (const gateway of gateways) gateway.close()
  for (const { name, beyond, direct } of regions) {
    const times = gateways.flatMap((gateway) => {
      const hop = beyond[gateway.name]
      return hop === undefined ? [] : gateway.route.delay + gateway.route.jitter + hop
    })
    expect(times, name).toHaveLength(Object.keys(beyond).length)
    expect(times.length).toBeGreaterThan(1)
    expect(Math.min(...times)).toBeLessThan(direct)
  }
})
