/*
 * Checks that a data folder has one holder at a time, and that a second start can pass a link to
 * the first. The holder that gets killed is a real child process, as only that leaves the folder
 * without giving it back. The handover runs in this process against a served application, and
 * begins before the address is written.
 */
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { existsSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, onTestFinished, test } from 'vitest'
import { callRunningPhone, takeFolder, writeRunningPhone } from '#device/runningPhone.ts'
import { serveApplication } from '#device/serveApplication.ts'
import { testPhone } from '#device/testPhone.ts'

function scratch(): string {
  const folder = mkdtempSync(join(tmpdir(), 'running-'))
  onTestFinished(() => rmSync(folder, { recursive: true }))
  return folder
}

test('a folder holds one phone at a time, and none that was killed', async () => {
  const data = scratch()
  const giveBack = takeFolder(data)
  // A second claim is refused even within the process that holds the first.
  expect(() => takeFolder(data)).toThrow(`Another phone runs in ${data}`)
  giveBack()

  const holder = `
    import { takeFolder } from '#device/runningPhone.ts'
    takeFolder(process.argv[1])
    console.log('taken')
    setInterval(() => {}, 1000)
  `
  const args = ['--import', 'tsx', '--input-type=module', '--eval', holder, data]
  const child = spawn(process.execPath, args, { stdio: ['ignore', 'pipe', 'inherit'] })
  // The child prints only after takeFolder has returned, so the folder is held from here on.
  await once(child.stdout, 'data')
  // Written after the child took the folder, since taking it removes any address found there.
  writeFileSync(join(data, 'running.json'), '"http://127.0.0.1:1/panel/#old"')
  expect(() => takeFolder(data)).toThrow('Another phone')
  child.kill('SIGKILL')
  await once(child, 'exit')
  // The old address is still there, but the lock is looked at first, so nothing tries to reach it.
  expect(await callRunningPhone(data, 'link')).toBe(false)
  takeFolder(data)()
  expect(existsSync(join(data, 'running.json'))).toBe(false)

  expect(() => takeFolder(join(data, 'lock'))).toThrow(/^The phone can’t be kept in .*lock: /)
})

test('a second start hands its link over as soon as the first has started', async () => {
  using phone = testPhone()
  const giveBack = takeFolder(phone.data)
  const links: string[] = []
  phone.owner.on('link', (link) => links.push(link))
  // Not awaited: no address is written yet, so the call keeps looking, with 100 ms between looks,
  // until writeRunningPhone is done.
  const called = callRunningPhone(phone.data, 'brimloacc://%7B%7D')
  const served = await serveApplication(phone, phone.data)
  const forget = await writeRunningPhone(phone.data, served.panelUrl)
  expect(await called).toBe(true)
  expect(links).toEqual(['brimloacc://%7B%7D'])

  await served.close()
  // The folder is still held and its address still stands, so the call gets as far as the closed
  // server.
  await expect(callRunningPhone(phone.data, 'late')).rejects.toThrow('doesn’t answer')
  forget()
  giveBack()
})
