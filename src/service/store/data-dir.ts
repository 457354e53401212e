import { mkdirSync } from 'node:fs'
import { join, resolve } from 'node:path'
import { DatabaseSync } from 'node:sqlite'
import { StartError } from '#service/start-error.ts'

/** Everything that the service keeps lies in this folder. */
export const DATA_DIR = resolve(process.env.DATA_DIR || '.data')

/**
 * A full disk ends a transaction by itself. The sign-in library rolls back all the same, and the failure of that would
 * hide the reason.
 */
class Database extends DatabaseSync {
  override prepare(sql: string) {
    return super.prepare(sql === 'rollback' && !this.isTransaction ? 'SELECT 1' : sql)
  }
}

export function openDatabase(name: string, dir = DATA_DIR): DatabaseSync {
  const file = join(dir, name)
  try {
    mkdirSync(dir, { recursive: true, mode: 0o700 })
    const database = new Database(file, { timeout: 5000 })
    database.exec('PRAGMA journal_mode = WAL; PRAGMA foreign_keys = ON; PRAGMA secure_delete = ON')
    return database
  } catch (cause) {
    const reason = cause instanceof Error ? cause.message : String(cause)
    throw new StartError(`The data file ${file} cannot be opened (${reason}).`, { cause })
  }
}

/**
 * What was deleted is overwritten in its place, but the log still shows it until it is emptied, and so do pages that
 * were rearranged before, until the whole file is written anew.
 */
export function wipe(database: DatabaseSync, part: 'log' | 'file'): void {
  if (part === 'file') database.exec('VACUUM')
  database.exec('PRAGMA wal_checkpoint(TRUNCATE)')
}

/** On the process and not in this module, which the development server loads anew after an edit. */
const thisProcess: typeof globalThis & { dataLock?: DatabaseSync } = globalThis

/** Two services on the same data would both run every job. The lock ends with the process, however that ends. */
export function claimDataDir(): void {
  if (thisProcess.dataLock) return
  const lock = openDatabase('lock.sqlite')
  try {
    lock.exec('PRAGMA busy_timeout = 0; BEGIN EXCLUSIVE')
  } catch (cause) {
    throw new StartError(
      `The data in ${DATA_DIR} is in use by another start. Stop that one, or choose another DATA_DIR.`,
      { cause },
    )
  }
  thisProcess.dataLock = lock
}
