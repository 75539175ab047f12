import { readdirSync } from 'node:fs'
import { fileURLToPath } from 'node:url'

/** One measured figure: what it costs compared with the least it could cost. */
export interface Figure {
  readonly name: string
  readonly ratio: number
  readonly limit: number
}

const folder = fileURLToPath(new URL('.', import.meta.url))
const wanted = process.argv[2] ?? ''
const files = readdirSync(folder).filter(
  (file) => file.endsWith('.bench.ts') && file.includes(wanted),
)
if (files.length === 0) throw new Error(`No benchmark is called "${wanted}"`)

for (const file of files) {
  // A development server that an earlier one started leaves its mark, and slow builds with it.
  delete process.env.NODE_ENV
  const { measure } = (await import(`./${file}`)) as { measure(): Promise<Figure[]> }
  for (const { name, ratio, limit } of await measure()) {
    const over = ratio > limit
    console.log(`${name}: ${ratio.toFixed(2)}, limit ${limit}${over ? ' — over its limit' : ''}`)
    if (over) process.exitCode = 1
  }
}
process.exit()
