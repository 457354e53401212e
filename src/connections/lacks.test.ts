/*
 * Checks the sentence that says what keeps a post from its platforms, against a fixed present. The
 * table covers the Turkish date endings and the ended or undated permission; the last test covers
 * grouping by the same lack.
 */
import { expect, test } from 'vitest'
import type { PlatformConnection } from '#core/session/account.ts'
import { lacksOf } from './lacks.ts'

/** By then Threads’ permission has been renewed. */
const LATER = '2027-02-27T10:00:00Z'
const NOW = Date.parse('2026-12-29T12:00:00Z')
const account = (
  platform: PlatformConnection['platform'],
  changes: Partial<PlatformConnection> = {},
): PlatformConnection => ({
  platform,
  oauth: true,
  handle: 'tasfirin',
  publishScopes: [],
  needsReconnect: false,
  ...changes,
})

// The fifth date is two hours before NOW, so the permission has ended. Without a date the expiry
// parses to NaN, which is never <= a time, so nothing is lacking.
test.for([
  ['2027-02-27T10:00:00Z', "LinkedIn izni 27 Şubat'ta bitiyor"],
  ['2027-10-03T10:00:00Z', "LinkedIn izni 3 Ekim'de bitiyor"],
  ['2027-04-09T10:00:00Z', "LinkedIn izni 9 Nisan'da bitiyor"],
  ['2027-07-09T10:00:00Z', "LinkedIn izni 9 Temmuz'da bitiyor"],
  ['2026-12-29T10:00:00Z', 'LinkedIn izni bitti'],
  [undefined, ''],
])('an account whose permission ends at %s: “%s”', ([tokenExpiresAt, said]) => {
  const at = Date.parse('2027-12-01T10:00:00Z')
  // Threads also ends before the post's time, but it is renewed and so goes unnamed.
  const connections = [account('linkedin', { tokenExpiresAt }), account('threads', { tokenExpiresAt: LATER })]
  expect(lacksOf(['linkedin', 'threads'], connections, { now: NOW, at }, 'tr')).toBe(said)
})

test('several are named together, and a noted user name is no account', () => {
  const connections = [
    account('x', { oauth: false }),
    account('linkedin', { needsReconnect: true }),
    account('instagram', { tokenExpiresAt: '2027-02-27T10:00:00Z' }),
  ]
  // Facebook has no account and x has one without `oauth`, so they share a group. Instagram adds
  // nothing.
  const said = lacksOf(['facebook', 'linkedin', 'x', 'instagram'], connections, { now: NOW }, 'en')
  expect(said).toBe('Facebook, X not connected, LinkedIn permission ended')
})
