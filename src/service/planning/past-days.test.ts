import { expect, test } from 'vitest'
import { endedIn } from './past-days.ts'

test.each([
  ['16 Nisan Cuma gününe kadar %10 indirim', '2027-04-16', false],
  ['16 Nisan Cuma gününe kadar %10 indirim', '2027-04-17', true],
  ['16 Nisan’a kadar %10 indirim', '2027-06-20', true],
  ['31 Aralık’a kadar geçerli', '2027-06-20', false],
  ['31 Aralık 2027’ye kadar geçerli', '2027-01-10', false],
  ['31 Aralık 2026’ya kadar geçerli', '2027-01-10', true],
  ['Hafta sonuna kadar geçerli', '2027-04-18', false],
  ['Cumaya kadar kargo bedava', '2027-04-17', false],
  ['Son gün 16 Nisan!', '2027-04-17', true],
  ['İndirim 16 Nisan’da bitiyor', '2027-04-17', true],
  ['İndirim 16 Nisan’da bitiyor', '2027-04-16', false],
  ['16 Nisan’a kadar verilen siparişler yola çıktı', '2027-04-17', false],
])('“%s”, read on %s, has ended: %s', (text, day, isOver) =>
  expect(endedIn(text, day) !== undefined).toBe(isOver),
)
