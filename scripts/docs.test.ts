/*
 * Holds the documentation against the project: paths it names must exist, and each feature switch
 * must be mentioned.
 */
import { existsSync, globSync, readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { defaultAppSettings } from '#core/settings/app-settings.ts'

/** In backticks, from the project's folder or from `src/` on. */
const NAMED_PATH = /`([a-z][\w-]*\/[\w./-]*)`/g

test.each(['README.md', ...globSync('docs/*.md')])('every file that %s names is there', (page) => {
  // Only names with a slash are caught: `docs/settings.md` is checked, a bare `README.md` is not.
  const named = [...readFileSync(page, 'utf8').matchAll(NAMED_PATH)].map(([, path]) => path!)
  expect(named.filter((path) => !existsSync(path) && !existsSync(`src/${path}`))).toEqual([])
})

test('the settings page names every switch', () => {
  const page = readFileSync('docs/settings.md', 'utf8')
  const switches = Object.keys(defaultAppSettings()).filter((name) => name.startsWith('feature_'))
  // The backticks belong to the search, so a switch named only as part of a longer name does not
  // count.
  expect(switches.filter((name) => !page.includes(`\`${name}\``))).toEqual([])
})
