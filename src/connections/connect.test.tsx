/*
 * Checks how long the way back to the composer is remembered and which stored records are refused,
 * then which server sentences are shown as they are, and what an unknown error code says.
 */
import { afterEach, describe, expect, it } from 'vitest'
import { connectErrorMessage } from './connect-errors.ts'
import {
  CONNECT_RETURN_KEY,
  friendlyConnectError,
  readConnectReturn,
  rememberConnectReturn,
} from './connect.ts'

afterEach(() => localStorage.clear())

describe('the way back to the composer', () => {
  it('is remembered for thirty minutes, however often it is read', () => {
    rememberConnectReturn('x', 1000)
    expect(readConnectReturn(1000)).toBe('x')
    // 1000 + 1,800,000 = 1,801,000 is the last valid millisecond. One more and the record is
    // refused, and that same read removes it.
    expect(readConnectReturn(1_801_000)).toBe('x')
    expect(readConnectReturn(1_801_001)).toBeUndefined()
    expect(localStorage.getItem(CONNECT_RETURN_KEY)).toBeNull()
  })

  // A record that parses but has a wrong type is removed. Broken JSON stays, since the reader
  // returns before it clears.
  it.each([
    ['{"platform":"x","at":"1000"}', null],
    ['{"platform":7,"at":1000}', null],
    ['{"platform', '{"platform'],
  ])('is not read from %s', (stored, left) => {
    localStorage.setItem(CONNECT_RETURN_KEY, stored)
    expect(readConnectReturn(1000)).toBeUndefined()
    expect(localStorage.getItem(CONNECT_RETURN_KEY)).toBe(left)
  })
})

it.each([
  ['  Hesap   askıya\nalınmış. ', 'Hesap askıya alınmış.'],
  ['Görsel invalid çıktı.', 'Görsel invalid çıktı.'],
  ['Rate limit reached', 'Rate limit reached'],
  [' ', 'general'],
  ['OAuth süresi doldu', 'general'],
  ['Özet sha-256 tutmadı', 'general'],
  ['Error  code 190 döndü', 'general'],
  ['Unable to publish', 'general'],
])('shows the server’s %j as %j', (text, shown) => {
  expect(friendlyConnectError(text, 'general')).toBe(shown)
})

// 'constructor' is a name that plain objects inherit, so a bare lookup in a table would find a
// function there.
it.each(['nonsense', 'constructor'])('has a general sentence for the unknown code %s', (code) => {
  expect(connectErrorMessage(code)).toBe('Hesap bağlanamadı.')
  expect(connectErrorMessage(code, 'en')).toBe("Couldn't connect the account.")
})
