/*
 * Checks which typed searches find which texts, across case, Turkish letters, invisible hyphens
 * and pattern signs.
 */
import { expect, test } from 'vitest'
import { searchFor } from './search.ts'

// "hesap" misses "Hesabım" because p and b don't count as alike. A short word must stand whole
// unless it comes last, so "yı" finds "Yılmaz". An empty search finds everything.
test.each([
  ['ıspanak', 'Ispanaklı börek', true],
  ['ISPANAK', 'bol ıspanaklı', true],
  ['Ispanak', 'ISPANAKLI', true],
  ['incir', 'İncir reçeli', true],
  ['ins', 'Insights', true],
  [' ÇÖREK ', 'çörek otlu', true],
  ['borek', 'PEYNİRLİ BÖREK', true],
  ['Gül', 'gul lokumu', true],
  ['kase', 'Seramik KÂSE', true],
  ['(2+1) [', 'Simit (2+1) [yeni]', true],
  ['şifre hesap', 'Hesabım: şifre', false],
  ['şifre hesab', 'Hesabım: şifre', true],
  ['peynir simit', 'Simit, peynirli', true],
  ['su böreği', 'Peynirli böreğimizi sunuyoruz', false],
  ['böreği su', 'Su böreğimiz çıktı', true],
  ['ayşe yı', 'Yılmaz, Ayşe', true],
  ["Ali'nin", 'Ali’nin siparişi', true],
  ['bak\u00ADla\u00ADva', 'Fıstıklı baklava', true],
  ['baklava', 'Fıs\u00ADtık\u00ADlı bak\u00ADla\u00ADva', true],
  ['s.mit', 'Simit', false],
  ['\\', 'Simit', false],
  ['', 'Simit', true],
])('"%s" in "%s": %s', (typed, text, isFound) => {
  expect(searchFor(typed)(text)).toBe(isFound)
})
