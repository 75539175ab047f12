/*
 * Asks for the owner's view through two joined ends in memory, with a plain `Connection` in place
 * of the panel's page.
 */
import { expect, test } from 'vitest'
import { Connection } from '#app/platform/Connection.ts'
import { memoryTransports } from '#device/memoryTransport.ts'
import { runOwnerPanel } from '#device/runOwnerPanel.ts'
import { testPhone } from '#device/testPhone.ts'

test('the panel lists what a desktop can only write down, newest first', async () => {
  using phone = testPhone()
  const [near, far] = memoryTransports()
  runOwnerPanel(phone, far)
  phone.record('launcher.openPackage', 'com.example.game')
  phone.record('touch.lightImpact')
  // Details arrive as JSON, hence the quotes inside the text; an act without details has an empty
  // text.
  expect(await new Connection(near).call('owner', 'view', [])).toMatchObject({
    acts: [
      { what: 'touch.lightImpact', details: '' },
      { what: 'launcher.openPackage', details: '"com.example.game"' },
    ],
  })
})
