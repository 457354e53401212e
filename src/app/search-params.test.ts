/*
 * Checks that a search value keeps its type and its exact spelling when read and written back.
 */
import { expect, test } from 'vitest'
import { parseSearch, stringifySearch } from './search-params.ts'

test.for([
  ['?q=1.50', '1.50'],
  ['?q=1e3', '1e3'],
  ['?q=120', 120],
  ['?q=%22120%22', '120'],
] as const)('%s is read as %j, and written back as it came', ([search, q]) => {
  expect(parseSearch(search)).toEqual({ q })
  expect(stringifySearch({ q })).toBe(search)
})
