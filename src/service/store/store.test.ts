import { mkdirSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { DatabaseSync } from 'node:sqlite'
import { describe, expect, test } from 'vitest'
import { makeActor } from '#tests/kit/make-actor.ts'
import { DATA_DIR, openDatabase } from './data-dir.ts'
import { migrate } from './migrate.ts'
import { collection, removeRecordsOf, transaction } from './store.ts'

const ayse = makeActor().workspaceId
const ali = makeActor().workspaceId

interface Note {
  at: string
  slug?: string
}

const notesOf = (kind: string) =>
  collection<Note>(kind, { sortBy: (note) => note.at, keyBy: (note) => note.slug })

describe('records', () => {
  test("another owner's record reads as not there, and cannot be changed or removed", () => {
    const notes = notesOf('private')
    notes.put(ayse, '1', { at: 'a' })

    expect(notes.get(ali, '1')).toBeUndefined()
    expect(notes.update(ali, '1', () => ({ at: 'b' }))).toBeUndefined()
    expect(notes.remove(ali, '1')).toBe(false)
    expect(notes.list(ali)).toEqual([])
    removeRecordsOf(ali)
    expect(notes.list(ayse)).toEqual([{ at: 'a' }])

    removeRecordsOf(ayse)
    expect(notes.count(ayse)).toBe(0)
  })

  test('lists are ordered, paged and cut by the sort value', () => {
    const notes = notesOf('paged')
    for (const at of 'cadb') notes.put(ayse, `id-${at}`, { at })
    const read = (range: Parameters<typeof notes.list>[1]) =>
      notes
        .list(ayse, range)
        .map((note) => note.at)
        .join('')

    expect(read({})).toBe('dcba')
    expect(read({ order: 'asc', offset: 1, limit: 2 })).toBe('bc')
    expect(read({ upTo: 'b' })).toBe('ba')
    notes.keepLatest(ayse, 2)
    expect(read({})).toBe('dc')
  })

  test('a key belongs to one record among all owners', () => {
    const notes = notesOf('keyed')
    notes.put(ayse, '1', { at: 'a', slug: 'firin' })

    expect(() => notes.put(ali, '2', { at: 'b', slug: 'firin' })).toThrow('UNIQUE')
    expect(notes.findByKey('firin')).toMatchObject({ owner: ayse, id: '1' })
  })

  test('a failed transaction leaves nothing, also of one inside it', () => {
    const notes = notesOf('undone')
    const work = () => {
      transaction(() => notes.put(ayse, '1', { at: 'a' }))
      notes.put(ayse, '2', { at: 'b' })
      throw new Error('no')
    }
    expect(() => transaction(work)).toThrow('no')
    expect(notes.list(ayse)).toEqual([])
  })
})

describe('the data file', () => {
  const first = 'CREATE TABLE notes (text TEXT)'
  const second = 'ALTER TABLE notes ADD COLUMN done INTEGER DEFAULT 0'

  test('is carried forward by a newer release and refused by an older one', () => {
    const database = new DatabaseSync(':memory:')
    migrate(database, [first])
    database.exec("INSERT INTO notes VALUES ('simit')")

    migrate(database, [first, second])
    expect(database.prepare('SELECT * FROM notes').all()).toEqual([{ text: 'simit', done: 0 }])
    expect(() => migrate(database, [first])).toThrow('written by a newer release')
  })

  test('that is no database is named in a sentence', () => {
    const dir = join(DATA_DIR, 'broken')
    mkdirSync(dir)
    writeFileSync(join(dir, 'records.sqlite'), 'Bu bir veri dosyası değil. '.repeat(20))
    expect(() => openDatabase('records.sqlite', dir)).toThrow(/^The data file .* cannot be opened/)
  })
})
