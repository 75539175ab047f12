import { type ChildProcess, spawn } from 'node:child_process'
import { createHash, X509Certificate } from 'node:crypto'
import { join } from 'node:path'
import { pathToFileURL } from 'node:url'
import { findBrowser, isRoot } from '#device/findBrowser.ts'
import type { Phone, Provider } from '#device/Phone.ts'
import { writeWholeSync } from '#device/writeWhole.ts'

/** Switches with which a Chromium sees the provider as the phone does, and never slows down. */
export function browserSwitches({ domain, local, certificate }: Provider): string[] {
  const switches = [
    '--no-first-run',
    '--no-default-browser-check',
    '--disable-background-networking',
    '--disable-component-update',
    '--disable-sync',
    '--disable-quic',
    '--disable-background-timer-throttling',
    '--disable-backgrounding-occluded-windows',
    '--disable-renderer-backgrounding',
    '--lang=zh-CN',
  ]
  if (local && certificate) {
    const hosts = `*.${domain}`
    switches.push(
      `--host-resolver-rules=MAP ${hosts}:80 127.0.0.1:${local.http}, MAP ${hosts}:443 127.0.0.1:${local.https}`,
      `--ignore-certificate-errors-spki-list=${publicKeyHash(certificate)}`,
    )
  }
  // Chromium refuses to start its sandbox for root, and only for root does it go without.
  if (isRoot) switches.push('--no-sandbox')
  return switches
}

/**
 * Opens an address in a window of a phone's size, with a profile of its own. Chromium ends when the
 * debugging pipe does, so no window outlives the phone, however that ends.
 */
export function openWindow(url: string, { data, provider }: Phone): ChildProcess {
  // The address holds the key, and everybody on this machine can read command lines.
  const door = join(data, 'window.html')
  writeWholeSync(door, `<script>location.replace(${JSON.stringify(url)})</script>`)
  return spawn(
    findBrowser(),
    [
      `--app=${pathToFileURL(door)}`,
      `--user-data-dir=${join(data, 'window')}`,
      '--window-size=412,915',
      '--remote-debugging-pipe',
      '--hide-crash-restore-bubble',
      // Without it, a bar above the application warns of the switches that lead to the provider.
      '--test-type',
      ...browserSwitches(provider),
    ],
    { stdio: ['ignore', 'ignore', 'ignore', 'pipe', 'pipe'] },
  )
}

/** By which Chromium is told to trust a certificate: the SHA-256 of its public key. */
function publicKeyHash(certificate: string): string {
  const key = new X509Certificate(certificate).publicKey.export({ type: 'spki', format: 'der' })
  return createHash('sha256').update(key).digest('base64')
}
