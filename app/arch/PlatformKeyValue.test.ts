/*
 * Tests the persistent key-value store on a simulated phone, together with the typed entries and
 * the migrations that build on it. `openStorage` also registers the storage as the shared service,
 * because `migrateUser` takes its store from there. Changes can be read back at once but reach
 * `phone.preferences` later, so the tests await `flush` before they look at what was written. On
 * the phone a value is a pair of its kind and its content.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { BrimloAccKeyValueMigrator } from '#app/arch/BrimloAccKeyValueMigrator.ts'
import { BrimloKeyValues } from '#app/arch/BrimloKeyValues.ts'
import { BrimloUserKeyValues } from '#app/arch/BrimloUserKeyValues.ts'
import { IBrimloAuthService } from '#app/arch/IBrimloAuthService.ts'
import { initTestLogger } from '#app/arch/initTestLogger.ts'
import { KeyValueStorage } from '#app/arch/KeyValueStorage.ts'
import { KeyValueStorageMigrator } from '#app/arch/KeyValueStorageMigrator.ts'
import { PlatformKeyValue } from '#app/arch/PlatformKeyValue.ts'
import { serviceLocator } from '#app/arch/serviceLocator.ts'
import type { Preference } from '#app/platform/contract/storage.ts'
import { startApplication, testPhone } from '#device/testPhone.ts'

afterEach(() => {
  vi.useRealTimers()
  // Entries of a user depend on who is signed in, so the service mustn't outlast its test.
  serviceLocator.unregister(IBrimloAuthService)
})

async function openStorage(): Promise<PlatformKeyValue> {
  const storage = new PlatformKeyValue()
  serviceLocator.registerSingletonOverride(KeyValueStorage, storage)
  // On an empty phone, opening already stores `kvFreshInstall` as true and `kvVersion` as 1, which
  // is why expectations below contain them.
  await storage.initialize()
  return storage
}

test('values keep their kind over a restart', async () => {
  using phone = testPhone()
  const storage = await openStorage()
  storage.set('count', 5)
  storage.set('size', 1.5)
  storage.set('on', false)
  storage.set('name', '名')
  storage.set('tags', ['a', 'b'])
  await storage.flush()

  startApplication(phone)
  // The second storage shares no memory with the first and knows only what the phone kept.
  const again = await openStorage()
  expect(again.getObject('count', 'int')).toBe(5)
  // A whole number can be read as either kind of number, while 1.5 is no `int`.
  expect(again.getObject('count', 'real')).toBe(5)
  expect(again.getObject('size', 'real')).toBe(1.5)
  expect(again.getObject('size', 'int')).toBeUndefined()
  expect(again.getObject('on', 'bool')).toBe(false)
  expect(again.getObject('tags', 'texts')).toEqual(['a', 'b'])
  expect(again.get('name')).toBe('名')
  // `get` reads texts only.
  expect(again.get('count')).toBeUndefined()
})

test('what changes in one task is written by one call', async () => {
  using phone = testPhone()
  const storage = await openStorage()
  // Writes out what opening has stored, so that the spy counts only the changes below.
  await storage.flush()
  const written = vi.spyOn(phone.preferences, 'set')
  storage.set('a', 'first')
  storage.set('a', 'last')
  // The removal travels in the same call as the new value.
  storage.remove('kvVersion')
  expect(storage.get('a')).toBe('last')
  await storage.flush()
  expect(written).toHaveBeenCalledTimes(1)
  expect(phone.preferences.value).toEqual({
    a: ['text', 'last'],
    kvFreshInstall: ['bool', true],
  })
})

test('a write that fails is told to whoever waits for it, and to the log', async () => {
  using phone = testPhone()
  const entries = initTestLogger()
  const storage = await openStorage()
  // Nothing may be left to write here, or the single rejection would hit that in place of 'a'.
  await storage.flush()
  vi.spyOn(phone.preferences, 'set').mockRejectedValueOnce(new Error('disk full'))
  storage.set('a', 'x')
  await expect(storage.flush()).rejects.toThrow('disk full')
  expect(entries.map(({ message }) => message)).toEqual([expect.stringContaining('disk full')])
  // The failure was told once and doesn't stick: this flush succeeds.
  await storage.flush()
})

test('a value past its time to live is gone, with its expiry', async () => {
  using phone = testPhone()
  // With only `Date` faked, promises and timers run as usual while the test decides what time it
  // is.
  vi.useFakeTimers({ toFake: ['Date'], now: 1_000_000 })
  const storage = await openStorage()
  const notifier = storage.findNotifierBy('code', 'text')
  storage.set('code', 'x', { ttl: 1000 })
  storage.set('kept', 'x', { ttl: 1000 })
  // Setting a value without a time to live also lifts the earlier limit.
  storage.set('kept', 'y')

  // Stored at 1,000,000 for 1000 ms, the value still counts at 1,001,000 and is gone one
  // millisecond later.
  vi.setSystemTime(1_001_000)
  expect(storage.get('code')).toBe('x')
  vi.setSystemTime(1_001_001)
  expect(storage.get('code')).toBeUndefined()
  // The read that finds the value expired doesn't change the notifier on the spot; that follows in
  // a microtask.
  expect(notifier.value).toBe('x')
  await Promise.resolve()
  expect(notifier.value).toBeUndefined()
  expect(storage.get('kept')).toBe('y')

  await storage.flush()
  expect(Object.keys(phone.preferences.value)).toEqual(['kvFreshInstall', 'kvVersion', 'kept'])
  // A time to live of zero is refused before anything is stored.
  expect(() => storage.set('code', 'x', { ttl: 0 })).toThrow('TTL cannot be Duration.zero')
  expect(storage.get('code')).toBeUndefined()
})

test('a notifier follows its key', async () => {
  using _ = testPhone()
  const storage = await openStorage()
  const { notifier } = BrimloKeyValues.privacyStatus
  const seen: unknown[] = [notifier.value]
  notifier.listen(() => seen.push(notifier.value))
  BrimloKeyValues.privacyStatus.set(true)
  // Setting an equal value tells listeners nothing, so `true` is seen once.
  BrimloKeyValues.privacyStatus.set(true)
  storage.remove('privacyStatus')
  expect(seen).toEqual([undefined, true, undefined])
})

test('entries of a user are stored apart from those of others', async () => {
  using _ = testPhone()
  const storage = await openStorage()
  // With no auth service registered, the entry is kept under the user "-1".
  BrimloUserKeyValues.inviteInfo.set('nobody')
  serviceLocator.registerSingleton(IBrimloAuthService, { brimloId: '42' } as IBrimloAuthService)
  expect(BrimloUserKeyValues.inviteInfo.get()).toBeUndefined()
  BrimloUserKeyValues.inviteInfo.set('mine')
  expect(storage.get('user_-1_invite_info')).toBe('nobody')
  expect(storage.get('user_42_invite_info')).toBe('mine')
})

test('a fresh install has nothing to migrate', async () => {
  using phone = testPhone()
  const storage = await openStorage()
  // An older version's key, which the migration would otherwise move. On a fresh install it stays,
  // and only the version is recorded.
  storage.set('search_history', 'a')
  BrimloAccKeyValueMigrator.migrateGlobal()
  await storage.flush()
  expect(phone.preferences.value).toEqual({
    kvFreshInstall: ['bool', true],
    kvVersion: ['int', 1],
    brimlo_acc_kvVersion: ['int', 1],
    search_history: ['text', 'a'],
  })
})

test('values of older versions move to their present keys, once', async () => {
  using phone = testPhone()
  // The reported time has no separator after the user's id, because `migrateUser` joins the two
  // directly for that old key.
  const old: Record<string, Preference> = {
    agreedPolicyVersion: ['int', 3],
    account_newcomer_notify_info: ['text', 'old'],
    user_42_accountNewcomerNotifyInfo: ['text', 'new'],
    '42_invite_info': ['text', 'i'],
    '42last_notification_reported_time': ['int', 9],
    search_history: ['text', 'a,b'],
  }
  // Stored before the storage opens, so that the phone doesn't count as a fresh install.
  await phone.preferences.set(old)
  const storage = await openStorage()
  // "-1" means nobody, so this call moves nothing and leaves the values to user 42.
  KeyValueStorageMigrator.migrateUser('-1')
  KeyValueStorageMigrator.migrateUser('42')
  BrimloAccKeyValueMigrator.migrateGlobal()
  await storage.flush()
  // Where old and new key both held a value, the new one stays ('new', not 'old'), and the old key
  // is removed all the same.
  const migrated = {
    kvFreshInstall: ['bool', false],
    kvVersion: ['int', 1],
    user_42_kvVersion: ['int', 1],
    user_42_purchaseAgreedPolicyVersion: ['int', 3],
    user_42_accountNewcomerNotifyInfo: ['text', 'new'],
    user_42_invite_info: ['text', 'i'],
    user_42_last_notification_reported_time: ['int', 9],
    brimlo_acc_kvVersion: ['int', 1],
    brimlo_acc_search_history: ['text', 'a,b'],
  }
  expect(phone.preferences.value).toEqual(migrated)

  storage.set('agreedPolicyVersion', 4)
  // `user_42_kvVersion` is 1 by now, so the call returns before any move and 3 stays.
  KeyValueStorageMigrator.migrateUser('42')
  expect(storage.getObject('user_42_purchaseAgreedPolicyVersion', 'int')).toBe(3)
})

test('a migration that fails runs again', async () => {
  using _ = testPhone()
  const entries = initTestLogger()
  const storage = await openStorage()
  // As a fresh install the store would skip `step` and record the version at once.
  storage.set('kvFreshInstall', false)
  const step = vi.fn().mockImplementationOnce(() => {
    throw new Error('no room')
  })
  // The error is logged and not thrown, and the version stays unrecorded, so the next call tries
  // again.
  KeyValueStorageMigrator.runMigration(storage, step, 'version')
  expect(entries).toMatchObject([{ level: 'e', error: 'Error: no room' }])
  KeyValueStorageMigrator.runMigration(storage, step, 'version')
  // The second call succeeded and recorded the version, so this one doesn't reach `step`.
  KeyValueStorageMigrator.runMigration(storage, step, 'version')
  expect(step).toHaveBeenCalledTimes(2)
})
