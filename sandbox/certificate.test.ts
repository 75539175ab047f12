/*
 * Runs serverIdentity against a real temporary folder and checks when it reuses the stored file
 * and when it replaces it.
 */
import { mkdtempSync, rmSync, statSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, onTestFinished, test, vi } from 'vitest'
import { serverIdentity } from '#sandbox/certificate.ts'

test('keeps its identity to itself, and renews it when it is damaged or runs out', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'certificate-'))
  onTestFinished(() => {
    vi.useRealTimers()
    rmSync(folder, { recursive: true })
  })
  const first = await serverIdentity(folder, 'brimlo.test')
  expect(statSync(join(folder, 'server.pem')).mode & 0o777).toBe(0o600)
  expect(first.certificate).not.toContain('PRIVATE')
  expect(await serverIdentity(folder, 'brimlo.test')).toEqual(first)

  // After 340 of its 365 days the certificate has about 25 left, fewer than the 30 that
  // serverIdentity requires, so it is renewed before it expires. Only Date is faked, so real
  // timers keep running.
  vi.useFakeTimers({ now: Date.now() + 340 * 86_400_000, toFake: ['Date'] })
  const renewed = await serverIdentity(folder, 'brimlo.test')
  expect(renewed.secret).not.toBe(first.secret)
  expect(await serverIdentity(folder, 'brimlo.test')).toEqual(renewed)
  writeFileSync(join(folder, 'server.pem'), 'damaged')
  const repaired = await serverIdentity(folder, 'brimlo.test')
  expect(await serverIdentity(folder, 'brimlo.test')).toEqual(repaired)
})
