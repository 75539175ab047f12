import { execFile } from 'node:child_process'
import { createHash } from 'node:crypto'
import { existsSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { setTimeout } from 'node:timers/promises'
import { fileURLToPath } from 'node:url'
import { promisify } from 'node:util'
import { claim } from '#device/claim.ts'

const project = fileURLToPath(new URL('..', import.meta.url))
const sources = ['app', 'device/panel', 'package-lock.json', 'vite.config.ts']

/** Builds the application unless the last build is of the same sources. Answers its folder. */
export async function bundle(): Promise<string> {
  // A test build leaves the other one alone.
  const built = join(project, process.env.VITE_FLAVOR ? `out/${process.env.VITE_FLAVOR}` : 'dist')
  const stamp = join(built, 'stamp')
  const state = fingerprint()
  const isBuilt = () => existsSync(stamp) && readFileSync(stamp, 'utf8') === state
  while (!isBuilt()) {
    // Phones that start at the same time share one build.
    const release = claim(join(project, 'node_modules/.build'))
    if (!release) {
      await setTimeout(50)
      continue
    }
    try {
      if (!isBuilt()) {
        await build(built)
        writeFileSync(stamp, state)
      }
    } finally {
      release()
    }
  }
  return built
}

/** In a process of its own: a test's environment would make a development build. */
async function build(folder: string): Promise<void> {
  const vite = join(project, 'node_modules/vite/bin/vite.js')
  const env = { ...process.env, NODE_ENV: 'production' }
  try {
    await promisify(execFile)(process.execPath, [vite, 'build', '--outDir', folder], {
      cwd: project,
      env,
    })
  } catch {
    throw new Error('The application can’t be built; "npm run build" tells why')
  }
}

/** Changes with the flavour, and when a source file is added, removed or written. */
function fingerprint(): string {
  const hash = createHash('sha1').update(`${process.env.VITE_FLAVOR}\n`)
  const add = (path: string) => {
    const { size, mtimeMs } = statSync(join(project, path))
    hash.update(`${path} ${size} ${mtimeMs}\n`)
  }
  for (const source of sources) {
    if (statSync(join(project, source)).isFile()) {
      add(source)
      continue
    }
    for (const name of readdirSync(join(project, source), { recursive: true }) as string[]) {
      if (!/\.test\.tsx?$/.test(name)) add(join(source, name))
    }
  }
  return hash.digest('hex')
}
