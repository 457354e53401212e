/*
 * Checks that shopDeskOrigin trims spaces and trailing slashes, and that an unusable setting gives
 * way to the default origin.
 */
import { expect, test } from 'vitest'
import { shopDeskOrigin } from './addresses.ts'

test("the shop desk's origin can be set", () => {
  expect(shopDeskOrigin(' https://dukkan.example.com// ')).toBe('https://dukkan.example.com')
})

test.each(['', 'http://dukkan.example.com', 'https://dukkan.example.com:8443', 'https://example.com/dukkan'])(
  'the setting "%s" is no bare https origin and does not count',
  (setting) => expect(shopDeskOrigin(setting)).toBe('https://ardena.dovrel.localhost'),
)
