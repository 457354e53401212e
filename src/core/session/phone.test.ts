/*
 * Checks in one table what is kept and what is shown for the same typed text.
 */
import { expect, test } from 'vitest'
import { formatTrPhone, normalizeTrPhone } from './phone.ts'

// In the fifth row the last 99 is dropped. The landline with 90 is grouped though it is not kept;
// the one with 0 stays as typed.
test.each([
  ['0532 111 22 33', '905321112233', '0532 111 22 33'],
  ['+90 (532) 111-2233', '905321112233', '0532 111 22 33'],
  ['00905321112233', '905321112233', '0532 111 22 33'],
  ['5321112233', '905321112233', '0532 111 22 33'],
  ['90532111223399', '905321112233', '0532 111 22 33'],
  ['+90 212 111 22 33', '', '0212 111 22 33'],
  ['0212 1112233', '', '0212 1112233'],
  ['53211', '', '53211'],
])('%s is kept as %j and shown as %s', (typed, kept, shown) => {
  expect([normalizeTrPhone(typed), formatTrPhone(typed)]).toEqual([kept, shown])
})
