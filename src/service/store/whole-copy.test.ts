/*
 * Runs the start check against data folders in which one or both database files are missing or
 * lack their rows. Each case builds its folder from SQL snippets, points DATA_DIR at it and loads
 * the module anew, then compares the outcome with the word for a start or with part of the error
 * text.
 */
import { mkdtempSync, readdirSync } from 'node:fs'
import { join } from 'node:path'
import { DatabaseSync } from 'node:sqlite'
import { expect, test, vi } from 'vitest'
import { DATA_DIR } from './data-dir.ts'

const PEOPLE = 'CREATE TABLE user (id TEXT); INSERT INTO user VALUES (1)'
const NOBODY = 'CREATE TABLE user (id TEXT)'
const RECORDS = "CREATE TABLE records (kind TEXT); INSERT INTO records VALUES ('installation')"
/**
 * Continues the INSERT of RECORDS, so the table holds both kinds of row.
 */
const SHOPS = `${RECORDS}, ('account')`

const STARTS = 'starts'

test.each([
  ['a new folder', {}, STARTS],
  ['a whole copy', { accounts: PEOPLE, records: SHOPS }, STARTS],
  ['a first start that was cut short', { accounts: PEOPLE, records: RECORDS }, STARTS],
  ['a service whose people have all deleted their accounts', { accounts: NOBODY, records: RECORDS }, STARTS],
  ['a copy without its people', { records: SHOPS }, 'accounts.sqlite is missing'],
  ['a copy whose people stood in the log', { accounts: '', records: SHOPS }, 'accounts.sqlite is missing'],
  ['a copy without its records', { accounts: PEOPLE }, 'records.sqlite is missing'],
])('%s', async (_case, files, told) => {
  const dir = mkdtempSync(join(DATA_DIR, 'copy-'))
  for (const [name, content] of Object.entries(files)) {
    const database = new DatabaseSync(join(dir, `${name}.sqlite`))
    database.exec(`PRAGMA journal_mode = WAL; ${content}`)
    database.close()
  }
  vi.stubEnv('DATA_DIR', dir)
  // DATA_DIR is a constant taken on import, so the new value counts only for modules loaded
  // afterwards.
  vi.resetModules()
  const { requireWholeCopy } = await import('./whole-copy.ts')

  const outcome = Promise.try(requireWholeCopy).then(() => STARTS, String)
  expect(await outcome).toContain(told)
  // The check must not create the file that it misses.
  expect(readdirSync(dir).filter((name) => name.endsWith('.sqlite'))).toHaveLength(Object.keys(files).length)
})
