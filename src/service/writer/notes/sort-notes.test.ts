import { expect, test } from 'vitest'
import { withoutPrices } from './hidden-price.ts'
import { readAhead } from './read-marks.ts'
import { nameToTell, sortNotes } from './sort-notes.ts'

test.each([
  ['el yapımı 🌸🌸 fiyatı yazma 780 tl (3 renk var) #seramik', 'el yapımı 🌸🌸 (3 renk var) #seramik'],
  ['(fiyatı yazma 780 tl, 3 renk var) kargo bizden', '3 renk var) kargo bizden'],
  ['montaj bizden - fiyatı yazma 780 tl - 2 kapılı', 'montaj bizden, 2 kapılı'],
  ['fiyatı yazma 240 tl, sipariş +90 532 111 22 33', 'sipariş +90 532 111 22 33'],
  ['😊', '😊'],
  ['fiyat mühürlü 2200 el işi kaftan', 'el işi kaftan'],
  ['fiyat gözükmesin bu ilanda 1900 mont', 'mont'],
  // What the shop paid is for nobody.
  ['Alış fiyatı 520 tl, satış 890 tl', 'satış 890 tl'],
  ['kazak, 380 e aldık, 650 tl', 'kazak, 650 tl'],
  ['zeytin alış 60 satış 95', 'zeytin satış 95'],
  // Nothing is torn.
  ['1450 sadece hafta sonu kisa yaz', '1450 sadece hafta sonu'],
  ['8 mart için güzel bi yazı yaz', '8 mart'],
])('of "%s" customers read "%s"', (notes, told) => {
  expect(sortNotes(notes).told).toBe(told)
})

test('others are answered while long notes are read', async () => {
  let answered = 0
  const reading = readAhead('El yapımı, sabah çıkmış simit. '.repeat(60)).then(() => answered)
  for (let call = 0; call < 5; call++) setImmediate(() => setImmediate(() => answered++))
  expect(await reading).toBe(5)
})

test('whoever ends a thought with “yazma” hides it, unless it is a headscarf', () => {
  const notes = [
    'klima arızalı yazma, manzara güzel',
    'asansör yok yazma, 3. kat, deniz manzaralı',
    'yol gürültülü belirtme, balkonlu',
    'tadilat var yazma, kahvaltı dahil',
    'havuz kapalı yazma, denize 200 metre',
    'sol kapı çizik yazma, 2015 model, 450 bin',
  ]
  // A net errs, and each one elsewhere.
  expect(notes.filter((note) => sortNotes(note).told === note).length).toBeLessThan(3)
  expect(sortNotes('oyalı yazma, ipek, 250 tl').told).toBe('oyalı yazma, ipek, 250 tl')
})

test('a request finds the sentence before it, wherever in a long note it stands', () => {
  const sentences = Array.from({ length: 24 }, () => 'Yıkanabilir, hafif ve yumuşak.')
  const printed = sentences.filter((_, place) =>
    sortNotes(
      sentences.toSpliced(place, 0, 'Bunu Nihat Bey için yaptık.', 'İsmini yazma.').join(' '),
    ).told.includes('Nihat'),
  )
  expect(printed).toEqual([])
})

test.each([
  ['fiyat vermeyelim 36-42 numara 1200 lira deri', '36-42 numara deri'],
  ['tutarı yazma 16 jant 4000', '16 jant'],
])('a request for the price leaves the sizes whole: "%s"', (notes, told) => {
  expect(sortNotes(notes).told.replace(/\s+/g, ' ')).toBe(told)
})

test.each([
  'Gramı 5920 tl, fiyatlar gün içinde değişir',
  'halı yıkama metrekaresi 90 tl fiyata kdv dahil',
  'Guided tour 900 TL, price per person',
  'hurda bakır alış fiyatımız kilosu 310 tl',
  'çeyrek altın alış 9650 satış 9850',
  'Çifti 18.000 tl, isim yazdırma 250 tl',
  'Çifti 18.000 tl, isim yazma 250 tl',
])('nobody asks to hide anything of "%s"', (notes) => {
  expect(sortNotes(notes).told).toBe(notes)
})

test('a hidden price leaves every other number', () => {
  const others =
    '850 g, 5 l, 10’lu paket, 1990’dan beri, No: 145, www.lodos.com/urun/1234, 0532 111 22 33, 12 kişilik'
  expect(withoutPrices(`${others}, 2.400 TL kg`)).toBe(`${others}, `)
})

test.each([
  ['Elif hanımın gelinliği', 'ismini yazma', 'gelinlik'],
  ['Merve hanımın kutusu', 'ismini yazma', 'kutu'],
  ['Ayşe teyze tarhanası', 'fiyatı yazma', 'Ayşe teyze tarhanası'],
  ['Gelinlik 1750', 'fiyatı yazma', 'Gelinlik'],
  ['1850 TL doğum günü pastası', 'fiyatı yazma', 'doğum günü pastası'],
  ['Bardak (250 tl)', 'fiyatı yazma', 'Bardak'],
  ['Kutuda 21 gül', 'fiyatı yazma', 'Kutuda 21 gül'],
  ['A2 motosiklet ehliyeti', 'fiyatı yazma', 'A2 motosiklet ehliyeti'],
  ['PlayStation 5', 'fiyatı yazma', 'PlayStation 5'],
  ['Peugeot 307 450000', '450 bin, fiyatı yazma', 'Peugeot 307'],
])('the name "%s" beside "%s" becomes "%s"', (name, request, told) => {
  expect(nameToTell(name, `kadife, ${request}`)).toBe(told)
})
