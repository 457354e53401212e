import type { StatementSync } from 'node:sqlite'
import type { Bilingual } from '#core/config/locale.ts'
import { requireUniqueNames } from '#service/unique-names.ts'
import { openDatabase, wipe } from './data-dir.ts'
import { migrate } from './migrate.ts'
import type { Owner, WorkspaceId } from './owner.ts'
import { cursorAt, type Filter, type Page, type Range, selection } from './selection.ts'
import { requireWholeCopy } from './whole-copy.ts'

requireWholeCopy()
const database = openDatabase('records.sqlite')
migrate(database)

const statements = new Map<string, StatementSync>()
const sql = (text: string) => {
  if (!statements.has(text)) statements.set(text, database.prepare(text))
  return statements.get(text)!
}

export interface Stored<T, O extends Owner = WorkspaceId> {
  owner: O
  id: string
  value: T
}

interface KindOptions<T> {
  /** What lists are ordered by, compared as text: usually an ISO instant. */
  sortBy?: (value: T) => string
  /** Unique among all owners; a second record with the same key is refused. */
  keyBy?: (value: T) => string | undefined
  /** For what a record of an earlier release lacks. A filter doesn't know them. */
  defaults?: Partial<T>
  /**
   * By each of its records somebody may look into the account, or act for it. This names one, where people know of it,
   * for whoever takes the account over.
   */
  access?: (value: T, id: string) => Bilingual | undefined
  /** Holds keys, tokens, codes or their hashes, and is never handed to anybody as a whole. */
  secret?: boolean
}

type Row = Record<string, unknown>

const kinds = new Map<string, { secret: boolean; access?: (row: Row) => Bilingual | undefined }>()

/**
 * The records of one kind, which belong to shops unless `O` says otherwise. Every ordinary read names the owner,
 * so that another account's record reads as not there; `findByKey` and `everyone` are the two ways across owners.
 */
export function collection<T, O extends Owner = WorkspaceId>(
  kind: string,
  { sortBy, keyBy, defaults, access, secret = false }: KindOptions<T> = {},
) {
  // The development server declares a kind again when its file was edited.
  if (!import.meta.hot) requireUniqueNames('record kind', [...kinds.keys(), kind])

  function valueOf(row: Row): T {
    const value: T = JSON.parse(row.json as string)
    return defaults ? { ...defaults, ...value } : value
  }
  kinds.set(kind, { secret, access: access && ((row) => access(valueOf(row), row.id as string)) })
  const storedOf = (row: Row): Stored<T, O> => ({
    owner: row.owner as O,
    id: row.id as string,
    value: valueOf(row),
  })

  function select(owner: O | undefined, range: Range<T>) {
    const { condition, values } = selection(kind, owner, range)
    const direction = range.order === 'asc' ? 'ASC' : 'DESC'
    return sql(
      `SELECT owner, id, sort, json FROM records WHERE ${condition}
       ORDER BY sort ${direction}, id ${direction} LIMIT ? OFFSET ?`,
    ).all(...values, range.limit ?? -1, range.offset ?? 0)
  }

  function get(owner: O, id: string): T | undefined {
    const row = sql('SELECT json FROM records WHERE kind = ? AND owner = ? AND id = ?').get(kind, owner, id)
    return row && valueOf(row)
  }

  function put(owner: O, id: string, value: T): T {
    sql(
      `INSERT INTO records (kind, owner, id, sort, key, json) VALUES (?, ?, ?, ?, ?, ?)
       ON CONFLICT (kind, owner, id) DO UPDATE SET sort = excluded.sort, key = excluded.key, json = excluded.json`,
    ).run(kind, owner, id, sortBy?.(value) ?? '', keyBy?.(value) ?? null, JSON.stringify(value))
    return value
  }

  return {
    get,
    put,
    /** Changes a record that is there; undefined when it is not. */
    update(owner: O, id: string, change: (value: T) => T): T | undefined {
      const value = get(owner, id)
      return value === undefined ? undefined : put(owner, id, change(value))
    },
    remove: (owner: O, id: string): boolean =>
      sql('DELETE FROM records WHERE kind = ? AND owner = ? AND id = ?').run(kind, owner, id).changes > 0,
    list: (owner: O, range: Range<T> = {}): T[] => select(owner, range).map(valueOf),
    page(owner: O, range: Omit<Range<T>, 'offset'> & { limit: number }): Page<T> {
      const rows = select(owner, { ...range, limit: range.limit + 1 })
      const items = rows.slice(0, range.limit).map(valueOf)
      const last = rows.length > range.limit ? rows[range.limit - 1] : undefined
      return last ? { items, nextCursor: cursorAt(last.sort as string, last.id as string) } : { items }
    },
    count(owner: O, filter: Filter<T> = {}): number {
      const { condition, values } = selection(kind, owner, filter)
      return Number(sql(`SELECT count(*) AS n FROM records WHERE ${condition}`).get(...values)?.n)
    },
    /** How many records there are for each value of a field. */
    tally(owner: O, field: keyof T & string): Record<string, number> {
      const rows = sql(
        'SELECT json ->> ? AS value, count(*) AS n FROM records WHERE kind = ? AND owner = ? GROUP BY value',
      ).all(field, kind, owner)
      return Object.fromEntries(rows.map(({ value, n }) => [value, Number(n)]))
    },
    /** Drops all but the records with the highest sort values: for logs that strangers can add to. */
    keepLatest(owner: O, count: number): void {
      sql(
        `DELETE FROM records WHERE rowid IN
         (SELECT rowid FROM records WHERE kind = ? AND owner = ? ORDER BY sort DESC, id DESC LIMIT -1 OFFSET ?)`,
      ).run(kind, owner, count)
    },
    findByKey(key: string): Stored<T, O> | undefined {
      const row = sql('SELECT owner, id, json FROM records WHERE kind = ? AND key = ?').get(kind, key)
      return row && storedOf(row)
    },
    everyone: (range: Range<T> = {}): Stored<T, O>[] => select(undefined, range).map(storedOf),
  }
}

/** All of the work is kept, or none of it. It must not wait for anything; transactions may nest. */
export function transaction<T>(work: () => T extends Promise<unknown> ? never : T): T {
  const isOutermost = !database.isTransaction
  database.exec(isOutermost ? 'BEGIN' : 'SAVEPOINT part')
  try {
    const result = work()
    database.exec(isOutermost ? 'COMMIT' : 'RELEASE part')
    return result
  } catch (error) {
    // One that stayed open would take in whatever is saved later, and never keep it. A full disk may have ended it.
    if (database.isTransaction) database.exec(isOutermost ? 'ROLLBACK' : 'ROLLBACK TO part; RELEASE part')
    throw error
  }
}

/** A transaction for the start, while nobody else writes: its work may wait. */
export async function transactionAtStart(work: () => Promise<void>): Promise<void> {
  database.exec('BEGIN')
  try {
    await work()
    database.exec('COMMIT')
  } catch (error) {
    if (database.isTransaction) database.exec('ROLLBACK')
    throw error
  }
}

const PIECE_RECORDS = 200

/** The JSON of one kind's records, with a comma between any two. */
function* piecesOf(kind: string, owner: Owner): Generator<string> {
  let cursor: string | undefined
  do {
    const { condition, values } = selection(kind, owner, { order: 'asc', cursor })
    const rows = sql(
      `SELECT id, sort, json FROM records WHERE ${condition} ORDER BY sort, id LIMIT ${PIECE_RECORDS}`,
    ).all(...values)
    if (rows.length) yield (cursor ? ',' : '') + rows.map(({ json }) => json).join()
    const last = rows[PIECE_RECORDS - 1]
    cursor = last && cursorAt(last.sort as string, last.id as string)
  } while (cursor)
}

/**
 * The JSON of all that may be handed to its owner, by kind, in pieces that take a moment each. A kind that this
 * release does not know counts as secret.
 */
export function* recordsJsonOf(owner: Owner): Generator<string> {
  const found = sql('SELECT DISTINCT kind FROM records WHERE owner = ? ORDER BY kind').all(owner)
  const handed = found.map(({ kind }) => kind as string).filter((kind) => kinds.get(kind)?.secret === false)
  yield '{'
  for (const [place, kind] of handed.entries()) {
    yield `${place ? ',' : ''}${JSON.stringify(kind)}:[`
    yield* piecesOf(kind, owner)
    yield ']'
  }
  yield '}'
}

/** Closes every way in that records open, and names those that people know of. */
export function removeAccessTo(owner: Owner): Bilingual[] {
  return [...kinds].flatMap(([kind, { access }]) => {
    if (!access) return []
    const rows = sql('DELETE FROM records WHERE owner = ? AND kind = ? RETURNING id, json').all(owner, kind)
    return rows.flatMap((row) => access(row) ?? [])
  })
}

export function removeRecordsOf(owner: Owner): void {
  sql('DELETE FROM records WHERE owner = ?').run(owner)
}

export const wipeRecords = (part: 'log' | 'file') => wipe(database, part)

export function closeStore(): void {
  database.close()
}
