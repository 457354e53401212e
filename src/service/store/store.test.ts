/*
 * Tests the record store through its public functions, then the opening and migrating of the data
 * file beneath it. The record tests share one database and two owners, so they keep apart by using
 * a different kind each. Some tests also look from outside, through a second connection to the
 * same file, to see what was really committed.
 */
import { randomUUID } from 'node:crypto'
import { mkdirSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { DatabaseSync } from 'node:sqlite'
import { describe, expect, test } from 'vitest'
import { recordsOf } from '#tests/kit/handed-data.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { DATA_DIR, openDatabase } from './data-dir.ts'
import { migrate } from './migrate.ts'
import type { Filter } from './selection.ts'
import { collection, removeRecordsOf, transaction } from './store.ts'

const ayse = makeActor().workspaceId
const ali = makeActor().workspaceId

interface Note {
  at: string
  slug?: string
  isDone?: boolean
  stars?: number
}

/**
 * `at` decides the order, and `slug` is the optional key that must be unique within a kind. A kind
 * can be declared once only, so callers pass a name that no other test uses.
 */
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
    // Removing everything of one owner must leave the other's records; the same call for the right
    // owner then empties the list.
    removeRecordsOf(ali)
    expect(notes.list(ayse)).toEqual([{ at: 'a' }])

    removeRecordsOf(ayse)
    expect(notes.count(ayse)).toBe(0)
  })

  test('lists are ordered, paged and cut by the sort value', () => {
    const notes = notesOf('paged')
    // The records go in unsorted, so the order read back can come only from the sort value.
    for (const at of 'cadb') notes.put(ayse, `id-${at}`, { at })
    const read = (range: Parameters<typeof notes.list>[1]) =>
      notes
        .list(ayse, range)
        .map((note) => note.at)
        .join('')

    expect(read({})).toBe('dcba')
    // Ascending gives 'abcd'; skipping one and taking two leaves 'bc'.
    expect(read({ order: 'asc', offset: 1, limit: 2 })).toBe('bc')
    expect(read({ upTo: 'b' })).toBe('ba')
    // The latest are those with the highest sort values, here 'd' and 'c'.
    notes.keepLatest(ayse, 2)
    expect(read({})).toBe('dc')
  })

  // Results are in descending order. Null finds a record without the field, an empty list finds
  // nothing, and undefined does not filter. With slug 'firin' or null and stars 5 or null, 'a'
  // matches by its values and 'c' by lacking both, while 'b' fails on its 0 stars.
  test.each<[Filter<Note>, string]>([
    [{ where: { isDone: true } }, 'ca'],
    [{ where: { isDone: true, stars: 5 } }, 'a'],
    [{ where: { stars: [0, 5] } }, 'ba'],
    [{ where: { stars: [] } }, ''],
    [{ where: { slug: null } }, 'cb'],
    [{ where: { slug: ['firin', null], stars: [5, null] } }, 'ca'],
    [{ where: { slug: "' OR 1 --" } }, ''],
    [{ where: { slug: undefined }, from: 'b' }, 'cb'],
  ])('the filter %j finds "%s"', (filter, found) => {
    // This body runs once for each case, and a repeated kind would be refused, so each run makes a
    // random one.
    const notes = notesOf(randomUUID())
    notes.put(ayse, 'a', { at: 'a', isDone: true, stars: 5, slug: 'firin' })
    notes.put(ayse, 'b', { at: 'b', isDone: false, stars: 0 })
    notes.put(ayse, 'c', { at: 'c', isDone: true })
    // Another owner's record that would satisfy several of the filters; it must appear in no
    // result.
    notes.put(ali, 'd', { at: 'd', isDone: true, stars: 5 })

    expect(
      notes
        .list(ayse, filter)
        .map((note) => note.at)
        .join(''),
    ).toBe(found)
    expect(notes.count(ayse, filter)).toBe(found.length)
  })

  test.each([
    ['asc', [1, 2, 3, 4]],
    ['desc', [4, 3, 2, 1]],
  ] as const)('pages in the order %s neither skip nor repeat when a record goes in between', (order, all) => {
    const notes = notesOf(`pages-${order}`)
    // All sort values are equal, so the id alone decides the order and the cursor has to carry it
    // too.
    for (const stars of all) notes.put(ayse, String(stars), { at: 'the same time', stars })
    const first = notes.page(ayse, { order, limit: 2 })
    // This removes the very record at which the first page ended. Ascending, the cursor points
    // past id 2 and the next page still starts at 3; an offset of 2 would now skip 3.
    notes.remove(ayse, String(all[1]))
    const second = notes.page(ayse, { order, limit: 2, cursor: first.nextCursor })

    expect([...first.items, ...second.items].map((note) => note.stars)).toEqual(all)
    // The second page is exactly full, yet nothing follows it, so it must offer no cursor.
    expect(second.nextCursor).toBeUndefined()
  })

  test('what is handed to an owner holds nothing secret and nothing of others', () => {
    const { workspaceId } = makeActor()
    const notes = notesOf('handed')
    notes.put(workspaceId, '1', { at: 'own' })
    notes.put(ali, '1', { at: 'other' })
    collection<string>('key', { secret: true }).put(workspaceId, '1', 'hidden')
    expect(recordsOf(workspaceId)).toEqual({ handed: [{ at: 'own' }] })
  })

  test('a kind can be declared only once', () => {
    notesOf('twice')
    expect(() => notesOf('twice')).toThrow('"twice" is used by more than one record kind')
  })

  test('a key belongs to one record among all owners', () => {
    const notes = notesOf('keyed')
    notes.put(ayse, '1', { at: 'a', slug: 'firin' })

    // The unique index covers kind and key but not the owner, so a different owner and id do not
    // help.
    expect(() => notes.put(ali, '2', { at: 'b', slug: 'firin' })).toThrow('UNIQUE')
    expect(notes.findByKey('firin')).toMatchObject({ owner: ayse, id: '1' })
  })

  test('a failed transaction leaves nothing, also of one inside it', () => {
    const notes = notesOf('undone')
    const work = () => {
      // The inner transaction has already returned when the outer one throws. Its record must
      // vanish all the same.
      transaction(() => notes.put(ayse, '1', { at: 'a' }))
      notes.put(ayse, '2', { at: 'b' })
      throw new Error('no')
    }
    expect(() => transaction(work)).toThrow('no')
    expect(notes.list(ayse)).toEqual([])
  })

  test('a transaction that cannot be written takes nothing with it that is saved later', () => {
    const [unwritten, later] = [notesOf('unwritten'), notesOf('later')]
    // A second connection to the store's own file. It can set up the failing constraint, and later
    // it sees only what has been committed.
    const disk = openDatabase('records.sqlite')
    // Like a full disk, a missing parent is noticed only when the outermost transaction ends.
    disk.exec(`
      CREATE TABLE parents (id TEXT PRIMARY KEY);
      CREATE TABLE children (parent TEXT REFERENCES parents DEFERRABLE INITIALLY DEFERRED);
      CREATE TRIGGER orphan AFTER INSERT ON records WHEN NEW.kind = 'unwritten'
        BEGIN INSERT INTO children VALUES ('nobody'); END`)
    // The deferred foreign key lets the insert and the inner transaction pass, so the error first
    // arises when the outer one commits.
    const save = () => transaction(() => unwritten.put(ayse, '1', { at: 'a' }))
    expect(() => transaction(save)).toThrow('FOREIGN KEY')

    // Had the failed transaction stayed open, these writes would land inside it and never reach
    // the disk. One is saved without a transaction and one within, to cover both ways.
    later.put(ayse, '1', { at: 'a' })
    transaction(() => later.put(ayse, '2', { at: 'b' }))
    const onDisk = disk.prepare('SELECT kind, id FROM records WHERE kind IN (?, ?)').all('unwritten', 'later')
    expect(onDisk.map(({ kind, id }) => [kind, id].join(' '))).toEqual(['later 1', 'later 2'])
  })
})

describe('the data file', () => {
  const first = 'CREATE TABLE notes (text TEXT)'
  const second = 'ALTER TABLE notes ADD COLUMN done INTEGER DEFAULT 0'

  test('is carried forward by a newer release and refused by an older one', () => {
    const database = new DatabaseSync(':memory:')
    // Each step raises the file's version by one, so the file is now at 1. The next call runs only
    // the second step, and the old row gets the new column's default. The last call knows one
    // step, finds version 2 and refuses.
    migrate(database, [first])
    database.exec("INSERT INTO notes VALUES ('simit')")

    migrate(database, [first, second])
    expect(database.prepare('SELECT * FROM notes').all()).toEqual([{ text: 'simit', done: 0 }])
    expect(() => migrate(database, [first])).toThrow('written by a newer release')
  })

  test('that is no database is named in a sentence', () => {
    const dir = join(DATA_DIR, 'broken')
    mkdirSync(dir)
    // The file exists but holds plain text, so SQLite's own error has to come out wrapped in the
    // sentence that names the file.
    writeFileSync(join(dir, 'records.sqlite'), 'Bu bir veri dosyası değil. '.repeat(20))
    expect(() => openDatabase('records.sqlite', dir)).toThrow(/^The data file .* cannot be opened/)
  })
})
