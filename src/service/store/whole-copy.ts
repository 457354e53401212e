import { existsSync } from 'node:fs'
import { join } from 'node:path'
import { DatabaseSync } from 'node:sqlite'
import { StartError } from '#service/start-error.ts'
import { DATA_DIR } from './data-dir.ts'

/** Only reads, so that what is missing can still be put in its place. */
function holds(name: string, rows: string): boolean {
  const file = join(DATA_DIR, name)
  if (!existsSync(file)) return false
  try {
    using database = new DatabaseSync(file, { readOnly: true, timeout: 5000 })
    return database.prepare(`SELECT 1 FROM ${rows} LIMIT 1`).get() !== undefined
  } catch (error) {
    // A file that was copied without its log may lack the table too. Of any other fault its opening tells.
    return !String(error).includes('no such table')
  }
}

/**
 * People and their records lie in two files. Without the one, everybody would count as deleted; without the other, all
 * shops would begin anew. A first start that was cut short has made records of its own, but none of a person.
 */
export function requireWholeCopy(): void {
  const hasPeople = holds('accounts.sqlite', 'user')
  const isWhole = hasPeople
    ? holds('records.sqlite', 'records')
    : !holds('records.sqlite', "records WHERE kind = 'account'")
  if (isWhole) return
  throw new StartError(
    `The data in ${DATA_DIR} is incomplete: ${hasPeople ? 'records' : 'accounts'}.sqlite is missing or empty. Copy the whole folder again, or choose another DATA_DIR.`,
  )
}
