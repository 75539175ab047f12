/*
 * Runs SQL through the platform's calls on a test phone. The tests follow values in and back, look
 * at what a restart leaves, and check which names and statements fail.
 */
import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { platform } from '#app/platform/platform.ts'
import { startApplication, testPhone } from '#device/testPhone.ts'

const { database } = platform

test('values come back as they went in', async () => {
  using _phone = testPhone()
  // The types matter: VARCHAR turns the number 5 into "5", while the untyped column keeps what it
  // gets.
  await database.run('a.db', 'CREATE TABLE t (n INTEGER PRIMARY KEY, r REAL, name VARCHAR, any)')
  const text = `'); DROP TABLE t; -- 中`
  const insert = 'INSERT OR REPLACE INTO t VALUES (?, ?, ?, ?)'
  expect(await database.run('a.db', insert, [1, 0.5, text, null])).toBe(1)
  await database.run('a.db', insert, [2, 1e300, 5, 2 ** 53 - 1])
  // This is 2 ** 53 + 1, which no plain number holds, so it goes in and comes back as text.
  await database.run('a.db', insert, ['9007199254740993', -1, '', 'x'])
  expect(await database.query('a.db', 'SELECT * FROM t WHERE n >= ? ORDER BY n', [1])).toEqual([
    { n: 1, r: 0.5, name: text, any: null },
    { n: 2, r: 1e300, name: '5', any: 2 ** 53 - 1 },
    { n: '9007199254740993', r: -1, name: '', any: 'x' },
  ])
  expect(await database.run('a.db', 'UPDATE t SET any = 1 WHERE n < 3')).toBe(2)
})

test('a database outlives the application that wrote it', async () => {
  using phone = testPhone()
  await database.run('a.db', 'CREATE TABLE t (n)')
  await database.run('a.db', 'INSERT INTO t VALUES (1)')
  // Ends the session of the earlier application, and with it the connections.
  startApplication(phone)
  // Its last connection has closed: nothing waits beside the file.
  expect(existsSync(join(phone.data, 'files/databases/a.db-wal'))).toBe(false)
  expect(await database.query('a.db', 'SELECT n FROM t')).toEqual([{ n: 1 }])
  // A name not used before opens an empty database instead of failing.
  expect(await database.query('b.db', 'SELECT name FROM sqlite_schema')).toEqual([])
})

// The first four are stopped by the check of the name or of the first word. The last two pass both
// and fail in the engine; prepare takes a single statement.
test.each([
  ['refused', '../owner.json', 'SELECT 1'],
  ['refused', '', 'SELECT 1'],
  ['refused', 'a.db', 'ATTACH "../owner.json" AS other'],
  ['refused', 'a.db', '/* */ VACUUM INTO "../copy.db"'],
  ['SQLITE_ERROR', 'a.db', 'SELECT * FROM none'],
  ['error', 'a.db', 'SELECT 1; SELECT 2'],
])('fails with "%s" for "%s", %s', async (code, name, sql) => {
  using _phone = testPhone()
  await expect(database.query(name, sql)).rejects.toMatchObject({ code })
})
