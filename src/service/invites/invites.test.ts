/*
 * Checks the invite codes through two calls: one hands out a code and counts its guests, the other
 * claims it.
 */
import { expect, test } from 'vitest'
import { makeActor } from '#tests/kit/make-actor.ts'
import { claimInvite, referralOf } from './invites.ts'

test('a code counts once for each account, however it is typed, and never for its own', () => {
  const [host, guest, other] = [makeActor(), makeActor(), makeActor()]
  const { code, link } = referralOf(host)
  expect([referralOf(host).code, new URL(link).pathname]).toEqual([code, `/davet/${code}`])

  for (const refused of [code, '', 'ZZZZZ']) expect(claimInvite(host, refused).ok).toBe(false)
  // Lower case, a space and a dash must all normalize back to the stored code.
  expect(claimInvite(guest, ` ${code.slice(0, 4)}-${code.slice(4)}`.toLowerCase()).ok).toBe(true)
  // The first claim stands, even against another host's code.
  for (const second of [code, referralOf(other).code]) expect(claimInvite(guest, second).ok).toBe(false)
  expect([referralOf(host).invited, referralOf(other).invited]).toEqual([1, 0])
})
