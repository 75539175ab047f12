/*
 * Runs two real tables on a test phone's database: one for how conditions find rows, NULL
 * included, the other for how a key of several columns replaces them. The last test covers what
 * must be refused before or by the database.
 */
import { expect, test } from 'vitest'
import { chatGroupTopMessages, commentDrafts } from '#app/arch/databaseTables.ts'
import { platform } from '#app/platform/platform.ts'
import { startApplication, testPhone } from '#device/testPhone.ts'

test('finds, changes and removes the rows with all of the given values', async () => {
  using phone = testPhone()
  // Values are bound to "?" places, so this has to come back as plain text.
  const text = `'); DROP TABLE comment_draft; --`
  await commentDrafts.insert({ link_id: '1', text: 'post' })
  await commentDrafts.insert({ link_id: '1', reply_id: '5', root_id: '3', text: 'reply' })
  // Both null and undefined are bound as NULL, which IS matches and "=" would not. The reply has
  // '5' and '3' there, so one row changes.
  const onPost = { link_id: '1', reply_id: null, root_id: undefined }
  expect(await commentDrafts.update({ text, is_cy: 1 }, onPost)).toBe(1)

  startApplication(phone)
  const draft = { link_id: '1', reply_id: null, root_id: null, text, image_urls: null, is_cy: 1 }
  expect(await commentDrafts.query(onPost)).toEqual([draft])
  expect(await commentDrafts.delete({ link_id: '1', reply_id: '5' })).toBe(1)
  expect(await commentDrafts.query({ link_id: '1' })).toEqual([draft])
  expect(await commentDrafts.query({ link_id: '2' })).toEqual([])
})

test('a row takes the place of the one with its key', async () => {
  using _phone = testPhone()
  const key = { user_id: 1, message_id: 2, set_top_time: 3 }
  await chatGroupTopMessages.insert({ ...key, hide: 1 })
  // The same three key values replace the first row whole: `hide` becomes NULL instead of keeping
  // its 1.
  await chatGroupTopMessages.insert(key)
  await chatGroupTopMessages.insert({ ...key, set_top_time: 4 })
  expect(await chatGroupTopMessages.query({ user_id: 1 })).toEqual([
    { ...key, hide: null },
    { ...key, set_top_time: 4, hide: null },
  ])
})

test('refuses columns that it doesn’t have, and conditions that mean every row', async () => {
  using _phone = testPhone()
  await commentDrafts.insert({ link_id: '1' })
  // Column names are written into the statement itself, unlike values, so an undeclared one has to
  // be stopped. Parsing it from JSON gets it past the type check.
  const foreign = JSON.parse('{ "1 = 1 OR link_id": "5" }')
  await expect(commentDrafts.delete(foreign)).rejects.toThrow('columns')
  await expect(commentDrafts.insert({ link_id: '1', ...foreign })).rejects.toThrow('columns')
  // No condition leaves nothing after WHERE, which is a syntax error in SQL, so no row is removed.
  await expect(commentDrafts.delete({})).rejects.toThrow()
  expect(await platform.database.query('brimlo.db', 'SELECT link_id FROM comment_draft')).toEqual([
    { link_id: '1' },
  ])
})
