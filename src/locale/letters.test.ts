/*
 * Checks that `tidyLetters` writes out chat spellings in plain letters.
 */
import { expect, test } from 'vitest'
import { tidyLetters } from './letters.ts'

// The last two rows must gain nothing: "kardiyo" and "stüdyo" take no r, and "alarmı" and "formu"
// are not split before their last syllable.
test.each([
  ['Kart geçiyo mu', 'kart geciyor mu'],
  ['geçio mu', 'geciyor mu'],
  ['YAPIYONUZMU', 'yapiyor musunuz'],
  ['açılıyosunuz', 'aciliyorsunuz'],
  ['bekliyom, bekliyoz', 'bekliyorum, bekliyoruz'],
  ['slm varmı alabilirmiyim', 'selam var mi alabilir miyim'],
  ['ne kdr, kaça kdr', 'ne kadar, kaca kadar'],
  ['konum atarmısnız', 'konum atar misiniz'],
  ['yarım porsiyon, kardiyo, stüdyo, biyoloji', 'yarim porsiyon, kardiyo, studyo, biyoloji'],
  ['yirmi alarmı formu gelmişsiniz', 'yirmi alarmi formu gelmissiniz'],
])('“%s” is read as “%s”', (typed, written) => {
  expect(tidyLetters(typed)).toBe(written)
})
