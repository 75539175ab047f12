/*
 * Finds a browser by going through candidate paths in order and taking the first that may be
 * executed. The environment's PATH is searched anew on each call, while the usual places and
 * `isRoot` are worked out once, when the module loads.
 */
import { accessSync, constants } from 'node:fs'
import { delimiter, join } from 'node:path'

const names = [
  'chromium',
  'chromium-browser',
  'google-chrome-stable',
  'google-chrome',
  'microsoft-edge',
  'chrome.exe',
  'msedge.exe',
]

const usualPlaces = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  '/Applications/Microsoft Edge.app/Contents/MacOS/Microsoft Edge',
  ...['PROGRAMFILES', 'PROGRAMFILES(X86)', 'LOCALAPPDATA'].flatMap((name) => {
    const folder = process.env[name]
    // A variable that isn't set, as on other systems, adds no places.
    if (!folder) return []
    return [
      join(folder, 'Google/Chrome/Application/chrome.exe'),
      join(folder, 'Microsoft/Edge/Application/msedge.exe'),
    ]
  }),
]

/** The Chromium of this machine: the setting `BROWSER_PATH`, else one from PATH or a usual place. */
export function findBrowser(): string {
  const { BROWSER_PATH, PATH = '' } = process.env
  if (BROWSER_PATH) return BROWSER_PATH
  // Folders come before names: every name is tried in the first folder before any in the second.
  const inPath = PATH.split(delimiter).flatMap((folder) => names.map((name) => join(folder, name)))
  const found = [...inPath, ...usualPlaces].find(isProgram)
  if (found) return found
  throw new Error(
    'No Chromium found: install it (Debian: apt-get install chromium) or name it in BROWSER_PATH',
  )
}

/** For those who drive the browser through Playwright. Only root goes without Chromium's sandbox. */
export function launchOptions(): { executablePath: string; chromiumSandbox: boolean } {
  return { executablePath: findBrowser(), chromiumSandbox: !isRoot }
}

/**
 * Windows has no `getuid`; the result is then undefined, which counts as not root.
 */
export const isRoot = process.getuid?.() === 0

function isProgram(path: string): boolean {
  try {
    accessSync(path, constants.X_OK)
    return true
  } catch {
    return false
  }
}
