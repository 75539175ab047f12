/*
 * Runs `openWindow` with a shell script as the browser, then compares what the command line shows
 * with what the page on disk holds. It needs `sh` and Unix file modes, so Windows is skipped.
 */
import { chmodSync, existsSync, readFileSync, statSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { afterEach, expect, test, vi } from 'vitest'
import { openWindow } from '#device/openWindow.ts'
import { testPhone } from '#device/testPhone.ts'

afterEach(() => {
  vi.unstubAllEnvs()
})

test.skipIf(process.platform === 'win32')(
  'the window is led to its address where no other user can read it',
  async () => {
    using phone = testPhone()
    const browser = join(phone.data, 'browser')
    const told = join(phone.data, 'told')
    // Writes each argument on a line of its own.
    writeFileSync(browser, `#!/bin/sh\nprintf '%s\\n' "$@" > '${told}'\n`)
    chmodSync(browser, 0o700)
    vi.stubEnv('BROWSER_PATH', browser)
    openWindow('http://127.0.0.1:1/#secret', phone)
    // The shell creates the file before `printf` fills it, so existing isn't enough; the last
    // newline is awaited.
    await vi.waitUntil(() => existsSync(told) && readFileSync(told, 'utf8').endsWith('\n'))
    const line = readFileSync(told, 'utf8')
    expect(line).not.toContain('secret')
    const page = fileURLToPath(/--app=(.*)/.exec(line)?.[1] ?? '')
    expect(readFileSync(page, 'utf8')).toContain('"http://127.0.0.1:1/#secret"')
    // The mask leaves out the file type; 0o600 lets only the owner read and write.
    expect(statSync(page).mode & 0o777).toBe(0o600)
  },
)
