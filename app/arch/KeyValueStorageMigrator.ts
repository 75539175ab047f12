import { KeyValueStorage, type StoredKind } from '#app/arch/KeyValueStorage.ts'
import { logger } from '#app/arch/logger.ts'

/** Whether nothing was stored when the application was first opened. */
export const freshInstallKey = 'kvFreshInstall'

/** Moves values that older versions stored under other names. */
export const KeyValueStorageMigrator = {
  /** Runs `step` once for this store and version key; after a failure again at the next call. */
  runMigration(store: KeyValueStorage, step: () => void, versionKey: string): void {
    if ((store.getObject(versionKey, 'int') ?? 0) > 0) return
    try {
      if (!KeyValueStorageMigrator.isFreshInstall(store)) step()
      store.set(versionKey, 1)
    } catch (error) {
      logger.e('A migration failed', error)
    }
  },

  isFreshInstall(store: KeyValueStorage): boolean {
    return store.getObject(freshInstallKey, 'bool') ?? false
  },

  /** Moves a value to its new key, unless that one holds a value already. */
  merge(store: KeyValueStorage, oldKey: string, newKey: string, kind: StoredKind): void {
    const value = store.getObject(oldKey, kind)
    if (value !== undefined && store.getObject(newKey, kind) === undefined) store.set(newKey, value)
    store.remove(oldKey)
  },

  /** Nothing to move yet: the version is recorded for those to come. */
  migrateGlobal(store: KeyValueStorage): void {
    KeyValueStorageMigrator.runMigration(store, () => {}, 'kvVersion')
  },

  /** Gives the user who signs in the values that were stored without an owner. */
  migrateUser(userId: string): void {
    if (userId === '' || userId === '-1') return
    const store = KeyValueStorage.get
    const move = (oldKey: string, name: string, kind: StoredKind) => {
      const newKey = KeyValueStorageMigrator.userScopedKey(userId, name)
      KeyValueStorageMigrator.merge(store, oldKey, newKey, kind)
    }
    const step = () => {
      move('purchasePolicyStatus', 'purchasePolicyStatus', 'bool')
      move('agreedPolicyVersion', 'purchaseAgreedPolicyVersion', 'int')
      move('account_popup_last_fetch_time', 'accountPopupLastFetchTime', 'int')
      move('account_popup_last_display_time', 'accountPopupLastDisplayTime', 'int')
      move('account_newcomer_notify_info', 'accountNewcomerNotifyInfo', 'text')
      move(`${userId}_invite_info`, 'invite_info', 'text')
      for (const name of ['last_notification_reported_time', 'last_notification_reported_state']) {
        move(userId + name, name, 'int')
      }
    }
    const versionKey = KeyValueStorageMigrator.userScopedKey(userId, 'kvVersion')
    KeyValueStorageMigrator.runMigration(store, step, versionKey)
  },

  userScopedKey(userId: string, name: string): string {
    return `user_${userId}_${name}`
  },
}
