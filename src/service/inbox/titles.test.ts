/*
 * Checks that a reply loses its "Bey", "Hanım" or "Mr." while the sentence around it stays whole.
 */
import { expect, test } from 'vitest'
import { withoutTitles } from './titles.ts'

// All rows share one shop text, which names Zeynep Hanım: she stays, but a mention of Ahmet Bey
// empties the whole reply.
test.each([
  ['Merhaba Deniz Bey, kapıda ödeme var.', 'Merhaba, kapıda ödeme var.'],
  ['Sayın Deniz Hanım, kapıda ödeme var.', 'Kapıda ödeme var.'],
  ['Kapıda ödeme var, [Müşteri Adı] Hanım! Bekleriz.', 'Kapıda ödeme var! Bekleriz.'],
  ['Kapıda ödeme var. Zeynep Hanım yardımcı olur.', 'Kapıda ödeme var. Zeynep Hanım yardımcı olur.'],
  ['Kapıda ödeme var. Ahmet Bey yardımcı olur.', ''],
  ['Merhaba Deniz Bey!', 'Merhaba!'],
  ['Hello Mr. Ak, it is ready.', 'Hello, it is ready.'],
  ['Beyoğlu’ndayız, hanım göbeği 90 TL.', 'Beyoğlu’ndayız, hanım göbeği 90 TL.'],
])('of “%s” goes “%s”', (reply, sent) => {
  expect(withoutTitles(reply, 'Kapıda ödeme var. Zeynep Hanım yardımcı olur.')).toBe(sent)
})
