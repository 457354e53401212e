/*
 * Rewrites the settings file step by step and asks for the ad fields after each write, which also
 * shows that a change counts from the next call on.
 */
import { writeFileSync } from 'node:fs'
import { expect, test, vi } from 'vitest'
import { SETTINGS_FILE } from '#service/settings-file.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { adFieldsOf } from './ads.ts'

test('the staff’s file decides an account’s ads, and a slip in it only turns them off', () => {
  const shop = makeActor()
  // toEqual passes over undefined properties, so adMode, adIntervalMin and adEveryN can stay unset
  // here.
  expect(adFieldsOf(shop)).toEqual({
    ads: true,
    adRule: { slots: 3, everyPages: 4, everyMinutes: 4 },
    sharesTotal: 0,
  })
  expect(adFieldsOf(makeActor({ staffRole: 'owner' })).ads).toBe(false)

  writeFileSync(SETTINGS_FILE, JSON.stringify({ adRules: { slots: '1' }, adMode: 'timed', adIntervalMin: 9 }))
  expect(adFieldsOf(shop)).toMatchObject({
    adRule: { slots: 1, everyPages: 4 },
    adMode: 'timed',
    adIntervalMin: 9,
  })

  writeFileSync(SETTINGS_FILE, '{ "adsEnabled": false }')
  expect(adFieldsOf(shop).ads).toBe(false)

  vi.spyOn(console, 'error').mockImplementation(() => {})
  // The closing brace is missing, so the file cannot be read although its text says true.
  writeFileSync(SETTINGS_FILE, '{ "adsEnabled": true')
  expect(adFieldsOf(shop)).toEqual({ ads: false })
})
