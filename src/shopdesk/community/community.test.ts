/*
 * Pins down how handles are read, members searched and initials chosen, above all at the edges of
 * Turkish letters and odd input.
 */
import { expect, test } from 'vitest'
import { filterMembers, initialOf, instagramHandle } from './community.ts'

// The foreign address is cut at its first slash, which leaves "https:", and the colon rules it
// out. The 31 letters are one more than a name may have.
test.each([
  [' @@Dukkan.Ist', 'Dukkan.Ist'],
  ['https://WWW.Instagram.com/dukkan_ist/?hl=tr', 'dukkan_ist'],
  ['https://example.com/dukkan', ''],
  ['dukkan-ist', ''],
  ['a'.repeat(31), ''],
  [null, ''],
])('the user name in %s is "%s"', (value, name) => {
  expect(instagramHandle(value)).toBe(name)
})

// "IST" must match both the plain i of the handle and the dotted capital of "İstanbul". The ".*"
// finds nothing because a search is text, not a pattern.
test.each([
  ['@ist', ['handle', 'name']],
  ['IST', ['handle', 'name']],
  ['istanbul', ['name']],
  ['.*', []],
])('the search %s finds %j', (query, found) => {
  const members = [
    { userId: 'handle', name: 'Dükkân', handle: 'dukkan_ist' },
    { userId: 'name', name: 'İstanbul Fırını', handle: '' },
  ]
  expect(filterMembers(members, query).map(({ userId }) => userId)).toEqual(found)
})

// The tulip takes two UTF-16 units, so taking the first unit alone would break it. A lone "@"
// leaves nothing, which gives the "P".
test('the initial is a whole letter in its Turkish capital, or the product’s', () => {
  expect(['@fırın', ' ipek', '🌷 Lale', '@'].map(initialOf)).toEqual(['F', 'İ', '🌷', 'P'])
})
