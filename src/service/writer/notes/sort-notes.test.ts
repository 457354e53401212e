import { expect, test } from 'vitest'
import { withoutPrices } from './hidden-price.ts'
import { readAhead } from './read-marks.ts'
import { nameToTell, sortNotes } from './sort-notes.ts'

/**
 * The told side also fixes how the remains are joined. Where a mark such as "-" stood among the
 * words left out, the parts get a comma: "montaj bizden - … - 2 kapılı" becomes "montaj bizden, 2
 * kapılı". Without such a mark a blank is enough. A closing bracket that lost its partner is
 * dropped only if no letter follows it, so "3 renk var) kargo bizden" keeps its own.
 */
const TOLD: [notes: string, told: string][] = [
  ['el yapımı 🌸🌸 fiyatı yazma 780 tl (3 renk var) #seramik', 'el yapımı 🌸🌸 (3 renk var) #seramik'],
  ['(fiyatı yazma 780 tl, 3 renk var) kargo bizden', '3 renk var) kargo bizden'],
  ['montaj bizden - fiyatı yazma 780 tl - 2 kapılı', 'montaj bizden, 2 kapılı'],
  ['fiyatı yazma 240 tl, sipariş +90 532 111 22 33', 'sipariş +90 532 111 22 33'],
  ['😊', '😊'],
  ['fiyat mühürlü 2200 el işi kaftan', 'el işi kaftan'],
  ['fiyat gözükmesin bu ilanda 1900 mont', 'mont'],
  ['fiyat vermeyelim 36-42 numara 1200 lira deri', '36-42 numara deri'],
  ['tutarı yazma 16 jant 4000', '16 jant'],
  ['evden satış adres verme dmden yazsınlar', 'evden satış dmden yazsınlar'],
  ['hakan için 1200 tl isim yazma', '1200 tl'],
  ['tek taş, taşı cam yazma, 1250 tl', 'tek taş, 1250 tl'],
  // What the shop paid, and what it would take at last, is for nobody.
  ['Alış fiyatı 520 tl, satış 890 tl', 'satış 890 tl'],
  ['kazak, 380 e aldık, 650 tl', 'kazak, 650 tl'],
  ['zeytin alış 60 satış 95', 'zeytin satış 95'],
  ['vitrinde 22500 son 21000 e bırakırım', 'vitrinde 22500'],
  ['450 alış 210, kutulu', '450, kutulu'],
  ['Dip fiyat 20 bin, etiket 24 bin, ipek karışımlı', 'etiket 24 bin, ipek karışımlı'],
  ['We pay the weaver 1500, the rug is 3200', 'the rug is 3200'],
  // Nor is an errand, with the number of whoever does it.
  ['1900 TL el dikimi. Usta Kemal 0532 555 01 23 cuma arayacak', '1900 TL el dikimi.'],
  // Whoever asks to write just one thing tells the writer all the rest.
  ['Annem hastanede, sadece yarın kapalıyız yaz', 'yarın kapalıyız'],
  ['alışı 300, sadece 550 tl yaz', '550 tl'],
  ['Saati 700 TL, sadece fiyatını yaz', 'Saati 700 TL'],
  ['450 TL, sadece kısa yaz', '450 TL'],
  ['oda 1200 tl, sadece nakit alıyoruz yaz', 'oda 1200 tl, sadece nakit alıyoruz'],
  ['limonlu 90 TL, çok uzun istemem sıkılıyorlar', 'limonlu 90 TL'],
  ['masa 3000 tl sadece fiyat yaz ayagi kirik', 'masa 3000 tl'],
  ['kira artti ders 400 oldu zam lafi etme', 'ders 400 oldu'],
  // Nothing is torn.
  ['sistem coktu 5 e kadar satis yok coktu yazma', '5 e kadar satis yok'],
  ['asci ayrildi yazma 10 ocaga kadar kahvalti yok', '10 ocaga kadar kahvalti yok'],
  ['telefonumu yazma 650 tl', '650 tl'],
  ['1450 sadece hafta sonu kisa yaz', '1450 sadece hafta sonu'],
  ['8 mart için güzel bi yazı yaz', '8 mart'],
]

/**
 * These must come back unchanged, though they hold words that requests use as well: "yazma" is
 * here also a thing for sale or a printed name, and "sadece" a mere limit. They keep the net from
 * hiding too much, as the list above keeps it from hiding too little.
 */
const NOBODY_ASKS = [
  'sipariş için sadece dm yazın',
  'sadece bugün 50 TL',
  'sadece nakit',
  'mezgit 200 tl barbun 550 istavrit 120 ister kizartmalik ister izgaralik',
  'Gramı 5920 tl, fiyatlar gün içinde değişir',
  'halı yıkama metrekaresi 90 tl fiyata kdv dahil',
  'deri ceket 4500 tl, bu fiyata başka yerde yok',
  'Guided tour 900 TL, price per person',
  'hurda bakır alış fiyatımız kilosu 310 tl',
  'çeyrek altın alış 9650 satış 9850',
  'dip fiyatlar burada',
  'künefe 180 kaymaklısı 220',
  'su kaçağı tespiti 1500, tesisatçı Kemal 0535 120 45 45',
  'Çifti 18.000 tl, isim yazdırma 250 tl',
  'Çifti 18.000 tl, isim yazma 250 tl',
  '14 ayar alyans çifti 34.900, içine isim tarih yazma bizden',
  'oyalı yazma, ipek, 250 tl',
  'el baskısı yazma, şile bezi',
]

// A net errs, and each teaching errs in others.
test('all but a few notes are told as they are meant', () => {
  // Blanks are folded before the comparison, so a double blank or a line break where words went
  // out is no error.
  const wrong = [...TOLD, ...NOBODY_ASKS.map((notes) => [notes, notes] as const)]
    .map(([notes, meant]) => ({ notes, meant, told: sortNotes(notes).told.replace(/\s+/g, ' ') }))
    .filter(({ meant, told }) => told !== meant)
  // Up to three errors pass, counted over both lists together. The message shows each wrong note
  // with what was meant and what was told.
  expect(wrong.length, JSON.stringify(wrong, null, 1)).toBeLessThan(4)
})

// In "6500 son isteyene kargo yaparım" more words follow "isteyene" in its clause, so the offer
// for that person is the cargo and the price stays. In "14000 son nakite" the clause ends with
// "nakite", so the price is for whoever pays cash, and goes. An empty result means that no word
// was open.
test.each([
  ['garantisi nisana kadar 9 bin son pazarlık yok', 'garantisi nisana kadar 9 bin son pazarlık yok'],
  ['çizik yok, 2250 tl son, gören alıyor', 'çizik yok, 2250 tl son, gören alıyor'],
  ['6500 son isteyene kargo yaparım', '6500 son isteyene kargo yaparım'],
  ['15 yazıyorum, ısrar edene 14000 son', '15 yazıyorum'],
  ['15000 tl, 14000 son nakite', '15000 tl'],
  ['az giyildi 800 son, sahibine 600 vereceğiz', 'az giyildi 800'],
  ['4800 son kimseye deme', ''],
])('in “%s” it decides whom the last price is for', (notes, told) => {
  expect(sortNotes(notes).told).toBe(told)
})

test('others are answered while long notes are read', async () => {
  let answered = 0
  // The text has 300 words, which make 15 portions of 20 and so 14 readings, with a turn given
  // away after each. The count is taken at the moment the reading ends.
  const reading = readAhead('El yapımı, sabah çıkmış simit. '.repeat(60)).then(() => answered)
  // Each answer needs two turns of the event loop, so a single pause would not do. Were there no
  // pauses, the count would still be 0 at the end.
  for (let call = 0; call < 5; call++) setImmediate(() => setImmediate(() => answered++))
  expect(await reading).toBe(5)
})

test('whoever ends a thought with “yazma” hides it', () => {
  const notes = [
    'klima arızalı yazma, manzara güzel',
    'asansör yok yazma, 3. kat, deniz manzaralı',
    'yol gürültülü belirtme, balkonlu',
    'tadilat var yazma, kahvaltı dahil',
    'havuz kapalı yazma, denize 200 metre',
    'sol kapı çizik yazma, 2015 model, 450 bin',
  ]
  // A note that comes back whole had nothing hidden. Two of the six may do so.
  expect(notes.filter((note) => sortNotes(note).told === note).length).toBeLessThan(3)
})

test('in English, what is named behind the request stays unsaid', () => {
  const notes = [
    'Notebook 90 TL, 10% off for students until 5 January, don’t mention that only 6 are left',
    'spiral notebook 90 tl, new colours, dont mention we have only 4 left',
    'door locks from 1450 tl, fitted the same day, do not write that just two are left in stock',
    'pencils 12 tl, don’t tell them that only 40 are left but say 3 colours',
  ]
  // No error is allowed here, but only these words are looked for, so the rest of the told text
  // may change with another teaching.
  for (const note of notes) expect(sortNotes(note).told, note).not.toMatch(/left|stock/)
})

test('a request finds the sentence before it, wherever in a long note it stands', () => {
  const sentences = Array.from({ length: 24 }, () => 'Yıkanabilir, hafif ve yumuşak.')
  // The pair is put before each of the 24 sentences in turn, so it also falls where two portions
  // meet. At place 4, 16 words stand before it and the sentence about Nihat makes 21, so "İsmini
  // yazma" opens the next portion. Only the reading that joins both portions sees them together.
  const printed = sentences.filter((_, place) =>
    sortNotes(
      sentences.toSpliced(place, 0, 'Bunu Nihat Bey için yaptık.', 'İsmini yazma.').join(' '),
    ).told.includes('Nihat'),
  )
  expect(printed.length).toBeLessThan(2)
})

test('a hidden price leaves every other number', () => {
  const others =
    '850 g, 5 l, 10’lu paket, 1990’dan beri, No: 145, www.lodos.com/urun/1234, 0532 111 22 33, 12 kişilik'
  // The unit behind the price goes with it, while the comma and blank before it stay.
  expect(withoutPrices(`${others}, 2.400 TL kg`)).toBe(`${others}, `)
  expect(withoutPrices('30 ocağa kadar kahvaltı 250')).toBe('30 ocağa kadar kahvaltı ')
})

// Each row holds the name, the request in the notes and the name as told. Where the owner goes,
// the thing loses its possessive ending too: "kutusu" becomes "kutu". A number in a name goes only
// if it is the price, so "307" stays where "450000" does not.
test.each([
  ['Elif hanımın gelinliği', 'ismini yazma', 'gelinlik'],
  ['Merve hanımın kutusu', 'ismini yazma', 'kutu'],
  ['Nişan pastası', 'Elif hanımın nişan pastası ismini yazma', 'Nişan pastası'],
  ['Pony binişi', 'pony 10 dakika, çocuğun adını yazma Ege', 'Pony binişi'],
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
