/*
 * Pins down what is left of a customer's message once names, addresses and numbers are taken out,
 * and that odd input doesn't slow this down. The first table holds messages beside the text
 * expected from `withoutPersonal`, and many rows guard ordinary words that look like a name or an
 * address.
 */
import { expect, test } from 'vitest'
import { withoutPersonal } from './personal-words.ts'

// Where an address or a number is cut, only the question survives. Otherwise the rest of the
// message stays, as with "3 katlı pasta". In the row with "Elif Demir’e" the telephone triggers
// the cut, then the name goes and its ending "’e" remains.
test.each([
  [
    'Merhaba ben Ayşe Yılmaz. Atatürk Mah. Gül Sok. No:5 D:3 Çankaya. 0532 123 45 67. Kapıda ödeme olur mu?',
    'Kapıda ödeme olur mu?',
  ],
  ['kapıda ödeme olur mu yeşiltepe mahallesi 1234. sokak no 12/4 ayşe yılmaz', 'kapıda ödeme olur mu'],
  ['Siparişimi Fevzi Çakmak cad 45/3 e kaça getirirsiniz', 'kaça getirirsiniz'],
  ['Vadi Sitesi C Blok kat 7 daire 28 ye kurye ücreti ne kadar', 'kurye ücreti ne kadar'],
  ['Elif Demir’e çiçek gider mi? 0 (533) 444 55 66, elif@posta.example', '’e çiçek gider mi?'],
  ['İbanım TR12 0006 4000 0011 2345 6789 01, iade ne zaman yatar?', 'iade ne zaman yatar?'],
  ['İBAN TR12 0006 4000 0011 2345 6789 01 adıma Nazlı Er, ne zaman yatar', 'ne zaman yatar'],
  ['beş yüz otuz iki dört yüz on iki elli altmış. duruyor mu', 'duruyor mu'],
  ['0 5 3 2 . 5 5 5 . 1 4 . 2 7 arar mısınız', 'arar mısınız'],
  ['Liman Han 2. kat, paket yapıyomusunuz', 'paket yapıyomusunuz'],
  ['merhaba ben ayşe, üç tane 1250 bir tane 1400 mü', 'merhaba, üç tane 1250 bir tane 1400 mü'],
  ['My address is 12 Baker Street, flat 3. Do you deliver there?', 'Do you deliver there?'],
  ['Kırmızı elbiseyi beğendim.\nDuruyor mu?\nAyşe Yılmaz', 'Kırmızı elbiseyi beğendim.\nDuruyor mu?'],
  ['Çankaya’ya servis var mı', 'Çankaya’ya servis var mı'],
  [
    '36 37 38 39 40 numara, 05.01.2027 15.00 için var mı',
    '36 37 38 39 40 numara, 05.01.2027 15.00 için var mı',
  ],
  ['3 katlı pasta ya da 2 no’lu blok flüt', '3 katlı pasta ya da 2 no’lu blok flüt'],
  ['annem Hatice hanıma çiçek alacağım', 'annem hanıma çiçek alacağım'],
  [
    'Merhaba, Mehmet Bey orada mı, Ali amcamın saati hazır mı',
    'Merhaba, Bey orada mı, amcamın saati hazır mı',
  ],
  [
    'Siyah hanım çanta var mı, annem Arzum cezve de istiyor',
    'Siyah hanım çanta var mı, annem Arzum cezve de istiyor',
  ],
  ['Bugün teyzeme Deri Hanım Çanta alacağım', 'Bugün teyzeme Deri Hanım Çanta alacağım'],
  ['Nurten teyzenin kazağı hazır mı', 'teyzenin kazağı hazır mı'],
  ['Merhaba, Hatice hanım orada mı', 'Merhaba, hanım orada mı'],
  ['Yarın hanıma Kırmızı abiye alacağım', 'Yarın hanıma Kırmızı abiye alacağım'],
  ['Simit abla kaç lira', 'Simit abla kaç lira'],
  ['Adresim Gül sokak 5 Çankaya. Telefonum 0532 111 22 33', ''],
])('of “%s” a provider is shown “%s”', (message, shown) => {
  // The third argument holds the shop's own product, so "Deri" stays before "Hanım", while
  // "Hatice" goes before "hanıma".
  expect(withoutPersonal(message, 'Ayşe Yılmaz', 'Deri Hanım Çanta')).toBe(shown)
})

// Pieces that nearly start an address, a number or a name, so a pattern that retries from many
// places would show here.
test.each([' ', '5 ', 'sok ', 'a@', 'no 5 ', 'Ay ', 'on ', 'on'])(
  'a message of “%s” over and over holds nobody up',
  (piece) => {
    // `repeat` drops the fraction: "Ay " has 3 characters, 5000 / 3 gives 1666 copies, 4998
    // characters in all.
    const start = performance.now()
    withoutPersonal(piece.repeat(5000 / piece.length), 'Ayşe Yılmaz')
    expect(performance.now() - start).toBeLessThan(1000)
  },
)
