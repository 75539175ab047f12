import { expect, onTestFinished, test } from 'vitest'
import { readKey } from '#app/platform/readKey.ts'

test('a window keeps its key, and hands it to none that is opened from it', () => {
  const { name } = window
  onTestFinished(() => {
    window.name = name
  })
  history.replaceState(null, '', '#secret')
  expect(readKey('phone')).toBe('secret')
  expect(location.hash).toBe('')
  expect(readKey('phone')).toBe('secret')
  // A new window has a copy of the storage, and any name but this one.
  window.name = ''
  expect(readKey('phone')).toBe('')
})
