/*
 * Folds the build settings, then the name and bytes of each matched file, into a single SHA-256
 * digest.
 */
import { createHash } from 'node:crypto'
import { globSync, readFileSync, statSync } from 'node:fs'
import { join } from 'node:path'

const BUILT_FROM = ['{src,public}/**', 'scripts/{build,budgets}/*', '{vite.config.ts,package-lock.json}']

/** Changes whenever a build would come out differently. */
export function digestOfSources(root: string, settings: Record<string, string>): string {
  const hash = createHash('sha256').update(JSON.stringify(settings))
  // Sorted, because the order in which the files are fed in changes the digest.
  for (const name of globSync(BUILT_FROM, { cwd: root, exclude: ['**/*.test.{ts,tsx}'] }).sort()) {
    const file = join(root, name)
    // The globs match folders too, and those have no bytes to read.
    if (statSync(file).isFile()) hash.update(name).update(readFileSync(file))
  }
  return hash.digest('hex')
}
