/*
 * Holds that the same number in another notation is no invention, while 280 TL, worked out from
 * 350 TL less 20%, is one.
 */
import { expect, test } from 'vitest'
import { inventsAmount } from './amounts.ts'

test.each([
  ['Yalnızca 1.250 TL.', '1250 lira', false],
  ['Only ₺1,250.50!', '1.250,50 TL', false],
  ['350,00 TL', '350', false],
  ['3 renk, 2 boy', '', false],
  ['1.250 TL', 'tanesi 12,50 TL', true],
  ['%25 indirim', 'yüzde 2,5', true],
  ['%20 indirimle 280 TL', '350 TL, %20', true],
])('"%s" after "%s" invents an amount: %s', (written, told, invents) => {
  expect(inventsAmount(written, told)).toBe(invents)
})
