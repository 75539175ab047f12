/*
 * Looks up a provider played on this machine, plain addresses and unknown names, and then the
 * provider again without a network.
 */
import { expect, test } from 'vitest'
import { platform } from '#app/platform/platform.ts'
import { testPhone } from '#device/testPhone.ts'

const { names } = platform

test('names lead to IPv4 addresses, those of a provider played here to this machine', async () => {
  const provider = { domain: 'brimlo.test', local: { http: 1, https: 2 } }
  using phone = testPhone({ provider })
  expect(await names.lookup('Node1.Brimlo.test')).toEqual(['127.0.0.1'])
  expect(await names.lookup('brimlo.test')).toEqual(['127.0.0.1'])
  // An IPv4 address comes back as itself, while `::1` below is refused for its family.
  expect(await names.lookup('10.1.2.3')).toEqual(['10.1.2.3'])
  expect(await names.lookup('localhost')).toContain('127.0.0.1')
  for (const host of ['', '::1', 'notbrimlo.test', 'nowhere.invalid']) {
    await expect(names.lookup(host)).rejects.toMatchObject({ code: 'not_found' })
  }
  // Without a connection even the provider's own domain has no address.
  phone.owner.connect([])
  await expect(names.lookup('brimlo.test')).rejects.toMatchObject({ code: 'not_found' })
})
