/*
 * Checks which packages and links the launcher opens and that attempts are recorded even when
 * nothing opens. For links, small scripts take the place of the system's openers at the front of
 * PATH and write down their arguments, so the test can read exactly what a browser would have
 * received.
 */
import { chmodSync, existsSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { delimiter, join } from 'node:path'
import { afterEach, expect, test, vi } from 'vitest'
import { platform } from '#app/platform/platform.ts'
import { testPhone } from '#device/testPhone.ts'

const { launcher } = platform

afterEach(() => {
  vi.unstubAllEnvs()
})

test('applications open when they are installed', async () => {
  using phone = testPhone({ apps: ['com.game'] })
  const { packageName } = await platform.info.package()
  expect(await launcher.isInstalled(packageName)).toBe(true)
  expect(await launcher.isInstalled('com.game')).toBe(true)
  expect(await launcher.openPackage('com.game')).toBe(true)
  expect(await launcher.openPackage('com.none')).toBe(false)
  expect(phone.acts.map(({ details }) => details)).toEqual(['com.game', 'com.none'])
})

test.skipIf(process.platform === 'win32')(
  'only web links reach the browser, each as one argument',
  async () => {
    const folder = mkdtempSync(join(tmpdir(), 'browser-'))
    const opened = join(folder, 'opened')
    // The two commands that the launcher calls on macOS and on other Unix systems.
    for (const name of ['open', 'xdg-open']) {
      // Ends each argument with a bar, so a link split in two would show a bar in its middle.
      writeFileSync(join(folder, name), `#!/bin/sh\nprintf '%s|' "$@" >> '${opened}'\n`)
      chmodSync(join(folder, name), 0o700)
    }
    vi.stubEnv('PATH', `${folder}${delimiter}${process.env.PATH}`)
    const links = [
      ['file:///etc/passwd', false],
      ['javascript:alert(1)', false],
      ['data:text/html,x', false],
      ['brimlo://open', false],
      ['--help', false],
      ['https://a.test/?a=$(id)&b="; id #\' x', true],
    ] as const
    {
      using phone = testPhone()
      // This phone does not open links: the attempt is recorded, but the address must not turn up
      // in the file read below.
      await launcher.open('https://silent.test/', 'external')
      expect(phone.acts).toHaveLength(1)
    }
    using phone = testPhone({ openLinks: true })
    for (const [url, opens] of links) {
      expect(await launcher.canOpen(url)).toBe(opens)
      expect(await launcher.open(url, 'nonBrowser')).toBe(false)
      expect(await launcher.open(url, 'external')).toBe(opens)
    }
    // Six links with two attempts each make 12 records; asking canOpen leaves none.
    expect(phone.acts).toHaveLength(2 * links.length)
    // The opener runs on its own, so its output comes some time after the call.
    await vi.waitUntil(() => existsSync(opened) && readFileSync(opened, 'utf8') !== '')
    // Parsing encoded the quote and the spaces, while "$(id)" arrived as plain text because no
    // shell read it.
    expect(readFileSync(opened, 'utf8')).toBe("https://a.test/?a=$(id)&b=%22;%20id%20#'%20x|")
    rmSync(folder, { recursive: true })
  },
)
