/*
 * Checks that missing names leave no gaps, and that `$&` or a placeholder inside a product's name
 * comes out as plain text.
 */
import { expect, test } from 'vitest'
import { fillCaptionTemplate } from './caption-template.ts'

test('a ready-made caption is filled without gaps, and names are taken as they are', () => {
  expect(fillCaptionTemplate('{isletme} ailesine katıldı: {urun} .', { urun: ' $& {isletme} ' })).toBe(
    'ailesine katıldı: $& {isletme}.',
  )
  expect(fillCaptionTemplate('Meet {urun} , by {isletme} today', { en: true })).toBe(
    'Meet our product, by today',
  )
})
