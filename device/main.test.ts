/*
 * Starts the real program in child processes and checks that a start which fails exits with 1,
 * with an empty stdout and a single line on stderr.
 */
import { execFile } from 'node:child_process'
import { fileURLToPath } from 'node:url'
import { promisify } from 'node:util'
import { expect, test } from 'vitest'

const main = fileURLToPath(new URL('main.ts', import.meta.url))

// The second case names an existing file as the data folder, hence EEXIST.
test.concurrent.each([
  ['--unknown', /^Unknown option '--unknown'/],
  [`--data=${main}`, /^The phone can’t be kept in .*main\.ts: EEXIST/],
])('a start with %s ends with one line that tells why', async (option, line) => {
  const args = ['--import', 'tsx', main, '--headless', option]
  const failing = promisify(execFile)(process.execPath, args)
  await expect(failing).rejects.toMatchObject({ code: 1, stdout: '' })
  // The same promise again: its error carries the output.
  const { stderr } = await failing.catch((error) => error)
  expect(stderr).toMatch(line)
  expect(stderr.trimEnd()).not.toContain('\n')
})
