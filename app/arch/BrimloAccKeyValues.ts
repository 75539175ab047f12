import { keyValueEntries } from '#app/arch/keyValueEntries.ts'

const entry = keyValueEntries(() => 'brimlo_acc_')

/** What the accelerator stores. */
export const BrimloAccKeyValues = {
  kvVersion: entry('kvVersion', 'int'),
  /** Which provider is talked to: 1 the test one, otherwise the real one. */
  apiMode: entry('api_mode', 'int'),
  /** "light", "dark" or "system" */
  themeMode: entry('theme_mode', 'text'),
  /** Words joined with ",", the newest first. */
  searchHistory: entry('search_history', 'text'),
  /** Package names joined with ",". */
  installedApks: entry('user_installed_apks', 'text'),
}
