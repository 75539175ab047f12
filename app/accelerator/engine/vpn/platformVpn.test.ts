/*
 * Checks how DNS servers, a stored login and the VPN permission are read from the phone, and what
 * bad or failing answers lead to.
 */
import { expect, test, vi } from 'vitest'
import {
  ensureVpnPermission,
  getDnsServers,
  getPlatformLoginStatus,
} from '#app/accelerator/engine/vpn/platformVpn.ts'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import { publicDnsServers } from '#app/platform/keys.ts'
import { platform } from '#app/platform/platform.ts'
import { testPhone } from '#device/testPhone.ts'

const { vpn_service_plugin: service } = platform

test('names are asked of the network’s servers first', async () => {
  using _phone = testPhone()
  const log = initTestLogger()
  const found = vi.fn<typeof service.getSystemDNSServer>()
  // Replaces the method on the shared object, where `getDnsServers` looks it up at each call.
  Object.assign(service, { getSystemDNSServer: found })
  const valid = ['10.0.0.1', '2001:db8::53']
  found.mockResolvedValueOnce(['', valid[0], 'dns.test', '1.2.3', '300.1.1.1', valid[1], null])
  expect(await getDnsServers()).toEqual([...valid, ...publicDnsServers])
  found.mockRejectedValueOnce(new Error('no network'))
  expect(await getDnsServers()).toEqual(publicDnsServers)
  expect(log.at(-1)).toMatchObject({ level: 'e', error: 'Error: no network' })
})

test('a login of the phone counts when it is whole', async () => {
  using phone = testPhone({ login: { brimlo_id: '7', pkey: 'key' } })
  expect(await getPlatformLoginStatus()).toEqual({ brimloId: '7', pkey: 'key' })
  for (const login of [null, { brimlo_id: '-1', pkey: 'key' }, { brimlo_id: '7', pkey: ' ' }]) {
    phone.owner.setLogin(login)
    await expect(getPlatformLoginStatus()).rejects.toThrow('没有找到已有的登陆信息')
  }
})

test('the owner is asked once for the right to carry the traffic', async () => {
  using phone = testPhone()
  phone.owner.allow('vpn', false)
  // Both the check and the request are refused, which gives false, not an error.
  expect(await ensureVpnPermission()).toBe(false)
  phone.owner.allow('vpn', true)
  expect(await ensureVpnPermission()).toBe(true)
})
