type Scalar = string | number | boolean | null

/** Fields and the value that each must have, or a list of values to choose from. Null also finds a missing field. */
export type Where<T> = {
  [Field in keyof T]?: (Extract<T[Field], Scalar> | null) | readonly (Extract<T[Field], Scalar> | null)[]
}

export interface Filter<T> {
  /** A field whose value is undefined filters nothing. */
  where?: Where<T>
  /** Only sort values from this one on. */
  from?: string
  /** Only sort values up to this one. */
  upTo?: string
}

export interface Range<T> extends Filter<T> {
  /** By the sort value; `desc` unless said otherwise. */
  order?: 'asc' | 'desc'
  limit?: number
  offset?: number
  /** The `nextCursor` of the page before. It stays right while records come and go. */
  cursor?: string
}

export interface Page<T> {
  items: T[]
  nextCursor?: string
}

/** Reads the list once, and not again for each record. Null is in no list. */
const FIELD_IS_AMONG = 'records.json ->> ? IN (SELECT value FROM json_each(?))'
const FIELD_IS_MISSING = 'records.json ->> ? IS NULL'

export const cursorAt = (sort: string, id: string) =>
  [sort, id].map((part) => Buffer.from(part).toString('base64url')).join('.')

function placeOf(cursor: string): string[] {
  const [sort = '', id = ''] = cursor.split('.')
  return [sort, id].map((part) => Buffer.from(part, 'base64url').toString())
}

/** The `WHERE` of a read. Whatever a caller gave, field names included, travels in `values`. */
export function selection<T>(kind: string, owner: string | undefined, range: Range<T>) {
  const conditions: string[] = []
  const values: string[] = []
  function add(condition: string, ...given: string[]) {
    conditions.push(condition)
    values.push(...given)
  }

  add('kind = ?', kind)
  if (owner !== undefined) add('owner = ?', owner)
  if (range.from !== undefined) add('sort >= ?', range.from)
  if (range.upTo !== undefined) add('sort <= ?', range.upTo)
  if (range.cursor) add(`(sort, id) ${range.order === 'asc' ? '>' : '<'} (?, ?)`, ...placeOf(range.cursor))
  for (const [field, wanted] of Object.entries(range.where ?? {})) {
    if (wanted === undefined) continue
    const choices = [wanted].flat()
    const isAmong = [field, JSON.stringify(choices)]
    if (choices.includes(null)) add(`(${FIELD_IS_MISSING} OR ${FIELD_IS_AMONG})`, field, ...isAmong)
    else add(FIELD_IS_AMONG, ...isAmong)
  }
  return { condition: conditions.join(' AND '), values }
}
