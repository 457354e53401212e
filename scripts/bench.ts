// npm run bench [-- name …]
// Runs the files in scripts/bench/, or the named ones, and prints what each measured.
import { readdir } from 'node:fs/promises'
import { basename } from 'node:path'
import type { Browser } from 'playwright-core'
import { buildApp, type OwnApp, startApp } from '../tests/kit/app.ts'
import { launchBrowser } from '../tests/kit/chromium.ts'

/** The export `measure` of a file in `scripts/bench/`: the rows of its table. It gets a fresh app. */
export type Measure = (bench: { app: OwnApp; browser: Browser }) => Promise<Record<string, string | number>[]>

const folder = new URL('bench/', import.meta.url)
const all = (await readdir(folder))
  .filter((file) => file.endsWith('.ts'))
  .map((file) => basename(file, '.ts'))
const asked = process.argv.slice(2)

await buildApp()
for (const name of all.filter((file) => !asked.length || asked.includes(file))) {
  const { measure }: { measure: Measure } = await import(new URL(`${name}.ts`, folder).href)
  const app = await startApp()
  const browser = await launchBrowser()
  try {
    console.log(`\n${name}`)
    console.table(await measure({ app, browser }))
  } finally {
    await browser.close()
    await app.stop()
  }
}
