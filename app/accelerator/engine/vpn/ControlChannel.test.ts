/*
 * Tests the channel against the worker of a simulated phone, in both directions: many calls at
 * once, a very large one, refused calls and a closed channel. The helper brings both ends up in
 * the order they depend on: the worker runs, the channel opens a port, the worker is told of it.
 */
import { expect, test } from 'vitest'
import { ControlChannel } from '#app/accelerator/engine/vpn/ControlChannel.ts'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import { platform } from '#app/platform/platform.ts'
import { testPhone } from '#device/testPhone.ts'

const { vpn_service_plugin: service } = platform

/** A channel with a running worker at its other end. */
async function connect() {
  initTestLogger()
  const phone = testPhone()
  phone.owner.ask('vpn')
  await phone.vpn.start('', '', '')
  const channel = new ControlChannel(async () => null)
  await service.connectControlChannel({ port: await channel.create() })
  await channel.ensureConnected()
  return { channel, [Symbol.dispose]: () => phone[Symbol.dispose]() }
}

test('many calls and a large one come back whole and in order', async () => {
  using connected = await connect()
  const { channel } = connected
  // 1,400,000 characters of three bytes each in UTF-8, so about 4.2 MB in one frame.
  const large = { text: '加速'.repeat(700_000) }
  const order: number[] = []
  await Promise.all([
    channel.invoke('save_background_states', large),
    ...Array.from({ length: 10_000 }, async (_, number) => {
      expect(await channel.invoke('check_alive')).toBe(false)
      order.push(number)
    }),
  ])
  // Each entry must equal its own index: [0, 1, 2] passes, [1, 0, 2] doesn't.
  expect(order).toEqual(order.map((_, index) => index))
  // Fetching the text back sends the large frame the other way too.
  expect(await channel.invoke('fetch_background_states')).toMatchObject(large)
})

test('what the worker refuses fails, and so does a call of a closed channel', async () => {
  using connected = await connect()
  const { channel } = connected
  // Nothing has been saved on this phone yet, unlike in the test above.
  await expect(channel.invoke('fetch_background_states')).rejects.toThrow('No session')
  channel.close()
  // The connection signal was settled long before, so invoke gets past its wait and fails on the
  // missing client.
  await expect(channel.invoke('check_alive')).rejects.toThrow(
    'No connected sockets to invoke method: check_alive',
  )
})
