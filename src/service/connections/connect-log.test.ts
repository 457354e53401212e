/*
 * Checks that the connection log tells the outcome of an attempt without the typed password or the
 * returned code, and that a staff admin gets an empty log where the owner sees the entries.
 */
import { expect, test } from 'vitest'
import { EMPTY_CONNECT_FIELDS } from '#connections/accounts/direct-connect.ts'
import { readAdminData } from '#service/staff/overview.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { connectDirect } from './direct-connect.ts'
import { finishTrip } from './permission-trip.ts'

test("attempts are logged without what was typed or sent, and only the service's owner reads them", () => {
  const shop = makeActor()
  // The first lacks the form of an app password and is refused; the second connects.
  for (const appPassword of ['my real password', 'abcd-abcd-abcd-abcd'])
    connectDirect(shop, {
      ...EMPTY_CONNECT_FIELDS,
      platform: 'bluesky',
      identifier: 'firin.bsky.social',
      appPassword,
    })
  finishTrip(shop, new URLSearchParams({ state: 'stolen', code: 'secret' }), '')

  const { connectLog } = readAdminData(makeActor({ staffRole: 'owner' }))
  // Sorted, because entries made in the same millisecond have no certain order.
  expect(connectLog.map(({ platform, detail }) => `${platform}: ${detail}`).sort()).toEqual([
    'bluesky: Bağlandı',
    'bluesky: Reddedildi (invalid_appPassword)',
    'oauth: Reddedildi (state)',
  ])
  expect(readAdminData(makeActor({ staffRole: 'admin' }))).toEqual({ connectLog: [] })
})
