/*
 * Checks how files are read in worker threads, by the order in which promises end and not by
 * measured times. Real threads run, so the expectations rest on who waits in which line.
 */
import { writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { setTimeout as wait } from 'node:timers/promises'
import { expect, test } from 'vitest'
import { makeActor } from '#tests/kit/make-actor.ts'
import { readInThread } from './in-thread.ts'
import { importCsv } from './products/import-csv.ts'
import { importFeed } from './products/import-feed.ts'
import { DATA_DIR } from './store/data-dir.ts'

/**
 * Both files must take longer to read than the 50 ms that the others wait.
 */
const SEMICOLONS = `ad;foto\n${';'.repeat(5_000_000)}`
const EMPTY_TAGS = `<a>${'<a/>'.repeat(1_250_000)}</a>`

test.each([
  ['a CSV of semicolons', () => importCsv(makeActor(), SEMICOLONS)],
  ['an XML of empty tags', () => importFeed(makeActor(), { xml: EMPTY_TAGS, url: '' })],
])('others are answered while %s is read', async (_file, read) => {
  const ended: string[] = []
  // A read that fails counts as ended too, as only the moment matters here.
  const reading = read()
    .catch(() => {})
    .then(() => ended.push('file'))
  await Promise.all([reading, wait(50).then(() => ended.push('others'))])
  expect(ended).toEqual(['others', 'file'])
})

test('a thread that ends without an answer is not waited for', async () => {
  const script = join(DATA_DIR, 'silent.mjs')
  // The thread exits before it posts a message, so its exit wins the race.
  writeFileSync(script, 'process.exit(1)')
  const reading = readInThread(makeActor().workspaceId, script as '#service/silent-thread.ts', '')
  await expect(reading).rejects.toThrow('without an answer')
})

test('whoever sends many files keeps nobody waiting for more than one', async () => {
  const [busy, other] = [makeActor(), makeActor()]
  const ended: string[] = []
  const send = (from: typeof busy, name: string) => importCsv(from, 'ad;foto\n').then(() => ended.push(name))
  await Promise.all([send(busy, 'first'), send(busy, 'second'), send(busy, 'third'), send(other, 'other')])
  // The second file of the busy owner joins the line after the first has ended, so the other is at
  // index 0 or 1.
  expect(ended.indexOf('other')).toBeLessThan(2)
})

test('a short file waits for nobody’s long one', async () => {
  const ended: string[] = []
  // Each call has its own actor, as the files of one owner wait for each other whatever their
  // length.
  const send = (csv: string) => importCsv(makeActor(), csv).then(() => ended.push(csv.slice(0, 10)))
  await Promise.all([send(SEMICOLONS), send('ad;foto\nKupa;')])
  expect(ended).toEqual(['ad;foto\nKu', 'ad;foto\n;;'])
})
