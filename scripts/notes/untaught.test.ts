import { readFileSync } from 'node:fs'
import { expect, test } from 'vitest'
import { plainLetters } from '#locale/letters.ts'
import { sortNotes } from '#service/writer/notes/sort-notes.ts'

const partsOf = (cell = '') => cell.split(';').filter(Boolean)

/** Notes from before the net knew their kind: what must stay hidden, what customers need, and what asks for a manner. */
const NOTES = readFileSync(new URL('untaught.tsv', import.meta.url), 'utf8')
  .trimEnd()
  .split('\n')
  .map((line) => {
    const [note = '', secrets, needed, wishes] = line.split('\t')
    return { note, secrets: partsOf(secrets), needed: partsOf(needed), wishes: partsOf(wishes) }
  })

/** From the beginning of a word, and never half a number. */
const holds = (text: string, words: string) =>
  new RegExp(`(?<![\\p{L}\\d])${RegExp.escape(plainLetters(words))}(?!\\d)`, 'u').test(plainLetters(text))

// A net errs, and what it errs in changes with each teaching. A better one may lower the numbers; a worse one is no
// progress, whatever it has learned of its examples.
test('untaught, the net prints few secrets and wishes, and loses few facts', async ({ annotate }) => {
  const read = NOTES.map((each) => ({ ...each, told: sortNotes(each.note).told }))
  const printed = read.filter(({ told, secrets }) => secrets.some((words) => holds(told, words)))
  const lost = read.filter(({ told, needed }) => needed.some((words) => !holds(told, words)))
  const wished = read.filter(({ told, wishes }) => wishes.some((words) => holds(told, words)))
  const listed = (notes: typeof read) => notes.map(({ note, told }) => `${note} → ${told}`).join('\n')
  await annotate(`Printed: ${printed.length}, lost: ${lost.length}, wishes: ${wished.length}`)
  expect(printed.length, listed(printed)).toBeLessThan(10)
  expect(lost.length, listed(lost)).toBeLessThan(60)
  expect(wished.length, listed(wished)).toBeLessThan(15)
})
