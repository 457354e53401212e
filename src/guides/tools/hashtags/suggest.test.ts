/*
 * Pins how words and a category become a set of five and its backups: the ranking, the limits on
 * length and number, and the lowercasing for each language. It also checks the category stock
 * itself, so a tag added there can fail here.
 */
import { expect, test } from 'vitest'
import { HASHTAG_CATEGORIES } from './categories.ts'
import { normalizeHashtagWord, suggestHashtags } from './suggest.ts'

/**
 * With no own words the order is two niche, two broad, then the third niche tag.
 */
const HANDMADE = '#elyapımı #elemeği #hediye #tasarım #elsanatları'

// For `makrame` alone there is no joined tag, so one own, two niche and two broad tags make five.
// In the nine-word case eight own tags remain after the set, and the limit of seven drops `#iiii`.
test.for([
  [
    'makrame duvar süsü pamuk',
    '#makrameduvarsüsü #makrame #elyapımı #elemeği #hediye',
    '#duvar #süsü #pamuk #elsanatları #tasarımürün #tasarım',
  ],
  ['makrame', '#makrame #elyapımı #elemeği #hediye #tasarım', '#elsanatları #tasarımürün'],
  ['VE, İÇİN; # THE', HANDMADE, '#tasarımürün'],
  ['El-Yapımı', '#elyapımı #elemeği #elsanatları #hediye #tasarım', '#tasarımürün'],
  ['hediye #hediye', '#hediyehediye #hediye #elyapımı #elemeği #tasarım', '#elsanatları #tasarımürün'],
  ['a b c mum', '#abc #elyapımı #elemeği #hediye #tasarım', '#elsanatları #tasarımürün'],
  [`${'a'.repeat(41)} kupa`, '#kupa #elyapımı #elemeği #hediye #tasarım', '#elsanatları #tasarımürün'],
  [
    'aaaa bbbb cccc dddd eeee ffff gggg hhhh iiii',
    '#aaaabbbbcccc #aaaa #elyapımı #elemeği #hediye',
    '#bbbb #cccc #dddd #eeee #ffff #gggg #hhhh',
  ],
] as const)('the words "%s"', ([words, set, backups]) => {
  expect(suggestHashtags({ words, category: 'elyapimi' })).toEqual({
    set: set.split(' '),
    backups: backups.split(' '),
  })
})

test.for(['yok', 'constructor'])('the unknown category %s counts as handmade', (category) => {
  expect(suggestHashtags({ words: '', category }).set.join(' ')).toBe(HANDMADE)
})

test.for(['tr', 'en'] as const)('every category has six different tags to give: %s', (locale) => {
  for (const category of Object.keys(HASHTAG_CATEGORIES)) {
    const { set, backups } = suggestHashtags({ words: '', category, locale })
    // The pattern leaves out a bare `#`, which is what a stock tag of unsuitable length would
    // become; the `Set` exposes duplicates.
    const usable = new Set([...set, ...backups].filter((tag) => /^#\p{Ll}+$/u.test(tag)))
    expect([set.length, usable.size], category).toEqual([5, 6])
  }
})

// English lowercasing turns `İ` into `i` plus a combining dot, which is then stripped as neither
// letter nor digit. `ev` is below the minimum of three.
test.for([
  ['IŞIK', 'tr', 'ışık'],
  ['İstanbul', 'en', 'istanbul'],
  ['IRIS_2026 🌸', 'en', 'iris2026'],
  ['ev', 'tr', ''],
] as const)('%s in %s becomes "%s"', ([word, locale, tag]) => {
  expect(normalizeHashtagWord(word, locale)).toBe(tag)
})

test.for([
  ['IPHONE 13 KILIFI', '#iphone13kılıfı #iphone'],
  ['IZMIR LOKMASI', '#izmirlokması #izmir'],
  ['WIFI MODEM 890 TL', '#wifimodem #wifi'],
  ['FISTIKLI BAKLAVA 2 al 1 öde', '#fıstıklıbaklava #fıstıklı'],
  ['Kol çantası KÇ-204', '#kolçantası #çantası'],
  ['Bugün fırından yeni çıktı sıcacık simit', '#sıcacıksimit #sıcacık'],
  ['El dokuması kilim satıyoruz', '#eldokumasıkilim #dokuması'],
] as const)('for "%s" people search by %s', ([words, found]) => {
  // The closing space makes the second tag match whole; what follows is left open.
  expect(suggestHashtags({ words, category: 'elyapimi' }).set.join(' ')).toMatch(new RegExp(`^${found} `))
})
