/*
 * Checks what the palette finds for a search in either language, and that the command for the bare
 * N changes its title with each switch. Both tests go through the real list of the pelora desk.
 */
import { expect, test } from 'vitest'
import { keyN } from './key-n.ts'
import { paletteEntries, searchPalette } from './palette-entries.ts'

test.each([
  ['tr', 'AYAR', ['Ayarlar']],
  ['tr', 'ANALİZ ', ['Analiz']],
  ['tr', 'hafta', ['Haftamı planla']],
  ['tr', 'sayfa', ['Bio sayfası']],
  ['tr', 'ürün ekle', ['Yeni ürün ekle']],
  ['tr', 'yeni urun', ['Yeni ürün ekle']],
  ['tr', 'sifre', ['Şifreyi yenile']],
  ['tr', 'ekle ürün', ['Yeni ürün ekle']],
  ['tr', 'hesap sifre', ['Ayarlar']],
  ['tr', 'kvkk', ['Gizlilik, çerez ve KVKK']],
  ['tr', 'gorunum', ['Ayarlar']],
  ['en', 'nn', []],
  ['en', 'ins', ['Insights']],
  ['en', 'new post', ['New post']],
  ['en', 'ardena', ['Ardena']],
  ['en', 'zzz', []],
] as const)('in %s, "%s" finds %j', (locale, search, titles) => {
  // The whole list of titles is compared, so a row also fails when a further entry turns up or the
  // order changes.
  expect(searchPalette(paletteEntries('pelora', locale), search).map(({ title }) => title)).toEqual(titles)
})

test('the bare key N can be switched off and on again', () => {
  for (const title of ['N kısayolunu kapat', 'N kısayolunu aç', 'N kısayolunu kapat']) {
    // The list is built anew in each round, because an entry's title is fixed when the list is
    // made.
    const [entry] = searchPalette(paletteEntries('pelora', 'tr'), 'kısayol')
    expect(entry?.title).toBe(title)
    if (entry && 'run' in entry) entry.run()
  }
  // Three switches from on: off, on, off.
  expect(keyN.get()).toBe(false)
})
