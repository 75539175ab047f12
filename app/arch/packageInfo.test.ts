/*
 * Checks which version texts are cut to three numbers and which fall back to 0.0.0.
 */
import { expect, test } from 'vitest'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import { versionNumberOf } from '#app/arch/packageInfo.ts'

test('versions become three numbers', () => {
  // Has to come first: logging a warning throws while no logger is installed.
  const log = initTestLogger()
  const versions = ['2.5.1', '2.5.1.7', '1.2.3.4-beta', '1.2.3+305', '', 'abc', '1.2']
  expect(versions.map(versionNumberOf)).toEqual([
    '2.5.1',
    '2.5.1',
    '1.2.3',
    '1.2.3',
    '0.0.0',
    '0.0.0',
    '0.0.0',
  ])
  // The empty version also becomes 0.0.0, but without a warning.
  expect(log.map(({ message }) => message)).toEqual([
    'Ignoring invalid version value: abc',
    'Ignoring invalid version value: 1.2',
  ])
})
