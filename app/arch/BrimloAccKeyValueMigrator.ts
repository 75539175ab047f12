/*
 * Hands `runMigration` a step that merges two texts stored under bare names into the keys that
 * `BrimloAccKeyValues` declares. The step goes along as a function with the key of the stored
 * version, so building it moves nothing.
 */
import { BrimloAccKeyValues } from '#app/arch/BrimloAccKeyValues.ts'
import { KeyValueStorage } from '#app/arch/KeyValueStorage.ts'
import { KeyValueStorageMigrator } from '#app/arch/KeyValueStorageMigrator.ts'

/** Moves the accelerator's values that older versions stored without its prefix. */
export const BrimloAccKeyValueMigrator = {
  migrateGlobal(): void {
    const store = KeyValueStorage.get
    const { kvVersion, searchHistory, installedApks } = BrimloAccKeyValues
    const step = () => {
      KeyValueStorageMigrator.merge(store, 'search_history', searchHistory.key, 'text')
      KeyValueStorageMigrator.merge(store, 'user_installed_apks', installedApks.key, 'text')
    }
    KeyValueStorageMigrator.runMigration(store, step, kvVersion.key)
  },
}
