import { expect, test } from 'vitest'
import { paletteEntries, searchPalette } from './palette-entries.ts'

test.each([
  ['tr', 'AYAR', ['Ayarlar']],
  ['tr', 'ANALİZ ', ['Analiz']],
  ['tr', 'hafta', ['Haftamı planla']],
  ['tr', 'sayfa', ['Bio sayfası']],
  ['en', 'ins', ['Insights']],
  ['en', 'new post', ['New post']],
  ['en', 'ardena', ['Ardena']],
  ['en', 'zzz', []],
] as const)('in %s, "%s" finds %j', (locale, search, titles) => {
  expect(searchPalette(paletteEntries('pelora', locale), search).map(({ title }) => title)).toEqual(titles)
})
