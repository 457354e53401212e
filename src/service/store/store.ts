import type { StatementSync } from 'node:sqlite'
import { openDatabase } from './data-dir.ts'
import { migrate } from './migrate.ts'

const database = openDatabase('records.sqlite')
migrate(database)

const statements = new Map<string, StatementSync>()
const sql = (text: string) => {
  if (!statements.has(text)) statements.set(text, database.prepare(text))
  return statements.get(text)!
}

/** The owner of what belongs to no account. */
export const SERVICE = 'service'

export interface Stored<T> {
  owner: string
  id: string
  value: T
}

export interface Range {
  /** By the sort value; `desc` unless said otherwise. */
  order?: 'asc' | 'desc'
  limit?: number
  offset?: number
  /** Only sort values up to this one. */
  upTo?: string
}

interface Indexes<T> {
  /** What lists are ordered by, compared as text: usually an ISO instant. */
  sortBy?: (value: T) => string
  /** Unique among all owners; a second record with the same key is refused. */
  keyBy?: (value: T) => string | undefined
}

/**
 * The records of one kind. Every ordinary read names the owner, so that another account's record reads as
 * not there; `findByKey` and `everyone` are the two ways across owners.
 */
export function collection<T>(kind: string, { sortBy, keyBy }: Indexes<T> = {}) {
  type Row = Record<string, unknown>
  const valueOf = (row: Row) => JSON.parse(row.json as string) as T
  const storedOf = (row: Row): Stored<T> => ({
    owner: row.owner as string,
    id: row.id as string,
    value: valueOf(row),
  })

  function select(owner: string | undefined, { order = 'desc', limit = -1, offset = 0, upTo }: Range) {
    const direction = order === 'asc' ? 'ASC' : 'DESC'
    return sql(
      `SELECT owner, id, json FROM records WHERE kind = ?
       ${owner === undefined ? '' : 'AND owner = ?'} ${upTo === undefined ? '' : 'AND sort <= ?'}
       ORDER BY sort ${direction}, id ${direction} LIMIT ? OFFSET ?`,
    ).all(kind, ...[owner, upTo].filter((value) => value !== undefined), limit, offset)
  }

  function get(owner: string, id: string): T | undefined {
    const row = sql('SELECT json FROM records WHERE kind = ? AND owner = ? AND id = ?').get(kind, owner, id)
    return row && valueOf(row)
  }

  function put(owner: string, id: string, value: T): T {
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
    update(owner: string, id: string, change: (value: T) => T): T | undefined {
      const value = get(owner, id)
      return value === undefined ? undefined : put(owner, id, change(value))
    },
    remove: (owner: string, id: string): boolean =>
      sql('DELETE FROM records WHERE kind = ? AND owner = ? AND id = ?').run(kind, owner, id).changes > 0,
    list: (owner: string, range: Range = {}): T[] => select(owner, range).map(valueOf),
    count: (owner: string): number =>
      Number(sql('SELECT count(*) AS n FROM records WHERE kind = ? AND owner = ?').get(kind, owner)?.n),
    /** How many records there are for each value of a field. */
    tally(owner: string, field: keyof T & string): Record<string, number> {
      const rows = sql(
        'SELECT json ->> ? AS value, count(*) AS n FROM records WHERE kind = ? AND owner = ? GROUP BY value',
      ).all(field, kind, owner)
      return Object.fromEntries(rows.map(({ value, n }) => [value, Number(n)]))
    },
    /** Drops all but the records with the highest sort values: for logs that strangers can add to. */
    keepLatest(owner: string, count: number): void {
      sql(
        `DELETE FROM records WHERE rowid IN
         (SELECT rowid FROM records WHERE kind = ? AND owner = ? ORDER BY sort DESC, id DESC LIMIT -1 OFFSET ?)`,
      ).run(kind, owner, count)
    },
    findByKey(key: string): Stored<T> | undefined {
      const row = sql('SELECT owner, id, json FROM records WHERE kind = ? AND key = ?').get(kind, key)
      return row && storedOf(row)
    },
    everyone: (range: Range = {}): Stored<T>[] => select(undefined, range).map(storedOf),
  }
}

/** All of the work is kept, or none of it. It must not wait for anything; transactions may nest. */
export function transaction<T>(work: () => T extends Promise<unknown> ? never : T): T {
  database.exec('SAVEPOINT work')
  try {
    return work()
  } catch (error) {
    database.exec('ROLLBACK TO work')
    throw error
  } finally {
    database.exec('RELEASE work')
  }
}

export function removeRecordsOf(owner: string): void {
  sql('DELETE FROM records WHERE owner = ?').run(owner)
}

export function closeStore(): void {
  database.close()
}
