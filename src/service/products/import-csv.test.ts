/*
 * Checks how a shop's product list becomes cards. `readCsv` is called alone where only the reading
 * matters, and `importCsv` where cards, notes or earlier imports do. Where a test imports several
 * times into one shop, the order of its calls matters: what a file may change or take away depends
 * on what earlier files, the store or a person have put on the cards. Expected errors and notes
 * are part of the contract, since they tell the shop what was not taken over.
 */
import { expect, test } from 'vitest'
import { decodeTurkish, type ImportNote, PRODUCT_CSV_TEMPLATE } from '#shopdesk/products/import-file.ts'
import { factsOf } from '#shopdesk/products/product-card.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { importCards, listCards, saveCards, sortByName } from './cards.ts'
import { importCsv } from './import-csv.ts'
import { readCsv } from './read-csv.ts'

const PHOTO = 'https://magazam.example/a.jpg'

/**
 * Without a `shop` each call starts with a new one; with it, the import meets the cards already
 * there. The notes are left out so that exact comparisons need not list them.
 */
async function importInto(csv: string, shop = makeActor()) {
  const { notes: _, ...result } = await importCsv(shop, csv)
  return {
    ...result,
    cards: listCards(shop.workspaceId).map((card) => ({ name: card.name, ...factsOf(card) })),
  }
}

test('takes the file that Turkish Excel writes, and names each bad row by its number there', async () => {
  // The line break inside the quoted cell starts no new row, and the empty row counts as one. So
  // the row without a name is number 5, as in Excel, though it begins on the sixth line of the
  // text. The single quote after 27 belongs to the name and opens nothing.
  const rows = [
    'Ad;Foto;Fiyat;\xDDndirim;Stok;Kullan\xFDm',
    `\xD6rg\xFC \xFEal;${PHOTO};1.250,50;%20;3;"Elde y\xFDka;\nsererek kurut"`,
    ';;;;;',
    `27" ekran k\xFDl\xFDf\xFD;${PHOTO};12,5 TL;;;`,
    `;${PHOTO};10;;;`,
    'Kupa;javascript:alert(1);10;;;',
    `Kase;${PHOTO};12.5,50;;;`,
    `Tabak;${PHOTO};10;120;;`,
    `Bardak;${PHOTO};10;;iki;`,
    ';;;;;',
    '',
  ]
  const shop = makeActor()
  // `latin1` writes one byte for each character, so \xDD, \xFD and \xFE become the bytes that
  // Turkish Windows uses for İ, ı and ş.
  const csv = decodeTurkish(Buffer.from(rows.join('\r\n'), 'latin1'))

  // A discount of 120 costs the whole row, but a stock of "iki" only the stock: Bardak is saved
  // without a count.
  expect(await importInto(csv, shop)).toEqual({
    saved: 3,
    cards: [
      {
        name: 'Örgü şal',
        priceTl: 1250.5,
        discountPercent: 20,
        stockCount: 3,
        useInstruction: 'Elde yıka;\nsererek kurut',
      },
      { name: '27" ekran kılıfı', priceTl: 12.5 },
      { name: 'Bardak', priceTl: 10 },
    ],
    errors: [
      'Satır 5: ad eksik.',
      'Satır 6: foto bağlantısı https değil.',
      'Satır 7: fiyat bir sayı olmalı, örneğin 1.250,50.',
      'Satır 8: indirim 1 ile 99 arasında olmalı.',
    ],
  })
  // The same shop and file again, in the other language. The example price in the message follows
  // the locale, too.
  expect((await importCsv({ ...shop, locale: 'en' }, csv)).errors).toEqual([
    'Row 5: the name is missing.',
    'Row 6: the photo link does not begin with https.',
    'Row 7: the price must be a number, such as 1,250.50.',
    'Row 8: the discount must be between 1 and 99.',
  ])
  // The file has now been imported three times, and there are still three cards, as a known name
  // renews its card.
  expect((await importInto(csv, shop)).cards).toHaveLength(3)
  // A discount of 0 ends the 20 percent. The price stays, because this file has no column for it.
  expect((await importInto(`ad;foto;indirim\nÖrgü şal;${PHOTO};0`, shop)).cards[0]).toMatchObject({
    priceTl: 1250.5,
    discountPercent: null,
  })
})

// The template starts with a byte order mark here, which must not become part of the first
// heading.
test('takes the template, and commas where the header has them', async () => {
  expect(await importInto(`\uFEFF${PRODUCT_CSV_TEMPLATE}`)).toMatchObject({
    errors: [],
    cards: [{ name: 'Kupa', priceTl: 250, stockCount: 12, color: 'Beyaz', savedTags: '#kupa #seramik' }],
  })
  // Unquoted, 12,5 falls into two cells, so the row has four under three headings. It is refused,
  // as it would otherwise be saved with a price of 12.
  expect(await importInto(`foto,ad,fiyat\n${PHOTO},Kupa,"12,5"\n${PHOTO},Kase,12,5`)).toMatchObject({
    cards: [{ name: 'Kupa', priceTl: 12.5 }],
    errors: ['Satır 3: başlıktan fazla hücre var.'],
  })
})

// Whatever the headings, separators and number formats, each table must give the same product:
// 1899.9 lira and 4 in stock. Among the difficulties are a question mark for the lira sign, a
// title and an empty row above the header, two addresses in one cell, of which the first counts,
// and a market price of 2500 beside the real one.
test.each([
  ['Turkish Excel', 'Ürün adı;Fotoğraf;Fiyat (TL);Stok adedi', `Şal;${PHOTO};?1.899,90;4`],
  ['accounting cells', 'ÜRÜN İSMİ;RESİM LİNKİ;SATIŞ FİYATI;STOK MİKTARI', `Şal;${PHOTO}; ₺ 1.899,90 ; 4 `],
  ['Google Sheets', 'Ürün,Görsel,Fiyat,Adet', `Şal,${PHOTO},"₺1.899,90",4`],
  ['tabs', 'İsim\tFoto URL\tBirim fiyat\tEldeki', `Şal\t${PHOTO}\t1899,9 ₺\t4 adet`],
  [
    'a title above',
    'Fiyat listesi, Mart;;;\n;;;\nMalın adı;Resmi;Fiyatı;Kalan',
    `Şal;${PHOTO};1.899,90 TL;4`,
  ],
  ['a line for Excel', 'sep=,\nName,Images,Regular price,Stock', `Şal,"${PHOTO}, ${PHOTO}?2",1899.90,4`],
  [
    'a marketplace',
    'UrunAdi;Resim1;Piyasa Satış Fiyatı;SatisFiyati;StokAdedi',
    `Şal;${PHOTO};2500;1899,90;4`,
  ],
])('a table with %s is understood', (_case, header, row) => {
  expect(readCsv(`${header}\r\n${row}`)).toMatchObject({
    products: [{ name: 'Şal', photo: PHOTO, priceTl: 1899.9, stockCount: 4 }],
    errors: [],
  })
})

// "Adet" alone is read as the stock in the table above, and gives way only where "Stok" stands
// beside it. The columns that lose are named as unread.
test('of two prices and two counts, those that are sold at and in stock count', () => {
  const header = 'Ürün;Foto;Liste fiyatı;Satış fiyatı;Adet;Stok'
  const { products, notes } = readCsv(`${header}\nŞal;${PHOTO};300;240;1;40`)
  expect(products).toMatchObject([{ priceTl: 240, stockCount: 40 }])
  expect(notes).toEqual([{ about: 'unread', names: ['Liste fiyatı', 'Adet'] }])
})

// Rows 2 to 5 are one dress without a colour: 4 + 7 + 0 and an empty count make 11. Row 6 repeats
// row 4, so it is reported and not added. The blue one has a colour and thus a card of its own.
test('rows of one product add up, and the result says so and what was not read', async () => {
  const shop = makeActor()
  const rows = [
    'Ürün;Beden;Foto;Fiyat;Stok;Renk;Alış fiyatı',
    `Elbise;S;${PHOTO};900;4;;`,
    `ELBİSE;M;;950;7;;`,
    'Elbise;L;;900;0;;',
    'Elbise;XL;;;;;',
    'Elbise;L;;900;0;;',
    `Elbise;S;${PHOTO};900;3;Mavi;`,
    `Şal;;${PHOTO};300;;;`,
  ]
  expect(await importCsv(shop, rows.join('\n'))).toEqual({
    saved: 3,
    errors: [],
    notes: [
      { about: 'severalPrices', names: ['Elbise: 900 TL / 950 TL'] },
      { about: 'joined', names: ['Elbise: 4 satır, stok 11'] },
      { about: 'repeated', names: ['satır 6'] },
      { about: 'unread', names: ['Beden', 'Alış fiyatı'] },
    ],
  })
  const stocks = () =>
    listCards(shop.workspaceId).map(({ name, color, stockCount }) => [name, color, stockCount])
  expect(stocks()).toEqual([
    ['Elbise', null, 11],
    ['Elbise', 'Mavi', 3],
    ['Şal', null, null],
  ])

  // The first two sizes again, 4 + 7. An import sets the stock and does not add to it, or this
  // would be 22.
  await importCsv(shop, rows.slice(0, 3).join('\n'))
  expect(stocks()[0]).toEqual(['Elbise', null, 11])
})

// All sizes share one card, so it can bear only a price or discount on which the rows agree.
test('a price or a discount of one size is not told of the others, and takes away none that the shop typed', async () => {
  const shop = makeActor()
  const { workspaceId } = shop
  let notes: ImportNote[] | undefined
  // Imports one row for each size, given as "size;price;discount", and returns the price and
  // discount of the only card. The notes of the latest import stay in `notes`.
  async function bring(...sizes: string[]) {
    const rows = sizes.map((size) => `Kask;${PHOTO};${size}`)
    notes = (await importCsv(shop, ['ad;foto;beden;fiyat;indirim', ...rows].join('\n'))).notes
    return listCards(workspaceId).map(({ priceTl, discountPercent }) => [priceTl, discountPercent])[0]
  }
  expect(await bring('S;650;20', 'M;650;20')).toEqual([650, 20])
  // Size M has no discount, so 20 percent would be untrue for it.
  expect(await bring('S;650;20', 'M;650;')).toEqual([650, null])
  expect(await bring('S;650;', 'M;690;')).toEqual([null, null])
  expect(notes).toContainEqual({ about: 'lostPrice', names: ['Kask'] })
  // From here the price is typed, and two differing prices in a file can no longer remove it.
  saveCards(workspaceId, [{ name: 'Kask', priceTl: 640 }])
  expect(await bring('S;650;', 'M;690;')).toEqual([640, null])
  // One price for all sizes does replace the typed one. It then counts as brought by a file, which
  // is why the next import, with 700 and 710, clears it.
  expect(await bring('S;700;', 'M;700;')).toEqual([700, null])
  expect(await bring('S;700;', 'M;710;')).toEqual([null, null])
  expect(await bring('S;;20', 'M;;10')).toEqual([null, null])
})

// An empty cell means "no discount any more" only for a discount that came from a file. The calls
// build on each other.
test('an emptied cell ends the discount that a file brought, and none that was typed on the card', async () => {
  const shop = makeActor()
  const { workspaceId } = shop
  const bring = async (...rows: string[]) => {
    const { notes } = await importCsv(shop, ['ad;foto;indirim', ...rows].join('\n'))
    const discounts = listCards(workspaceId).map(({ name, discountPercent }) => [name, discountPercent])
    return { notes, discounts: Object.fromEntries(discounts) as object }
  }
  const row = (name: string, discount = '') => `${name};${PHOTO};${discount}`
  const type = (discountPercent: number) => saveCards(workspaceId, [{ name: 'Şal', discountPercent }])
  // Typed before any import, so the empty cell for Şal in the next file must leave it alone.
  type(30)
  await bring(row('Kupa', '20'), row('Kase', '15'), row('Şal'))
  // A file without a discount column says nothing about discounts. Kupa keeps its 20 percent here,
  // and the next import can still report it as lost.
  await importCsv(shop, `ad;foto\nKupa;${PHOTO}`)

  expect(await bring(row('Kupa'), row('Kase', '15'), row('Şal'))).toEqual({
    discounts: { Kupa: null, Kase: 15, Şal: 30 },
    notes: [
      { about: 'lostDiscount', names: ['Kupa'] },
      { about: 'ownDiscount', names: ['Şal'] },
    ],
  })
  // The file brings 40, then a person types 50, so the discount is the shop's own again and
  // outlasts the empty cell below.
  await bring(row('Şal', '40'))
  type(50)
  // One of the two rows for Kase is refused for its link. With its rows only partly read, the
  // empty cell does not end the 15 percent.
  expect(await bring(row('Şal'), row('Kase'), 'Kase;http://a;25')).toMatchObject({
    discounts: { Kase: 15, Şal: 50 },
  })
})

// The existing card is found though the list writes its name in capitals, and it keeps its own
// spelling and photo. Ata lira has no card yet, so there the missing photo is an error.
test('today’s price list needs no photos for products that have their cards', async () => {
  const shop = makeActor()
  saveCards(shop.workspaceId, [{ name: 'Çeyrek altın', priceTl: 9720, photo: '/api/media/altin.jpg' }])
  const list = 'ÜRÜN;SATIŞ FİYATI;STOK\nÇEYREK ALTIN;9.850,00;40\nAta lira;40.100,00;3'
  const { notes, ...result } = await importCsv(shop, list)
  expect([result, notes]).toEqual([{ saved: 1, errors: ['Satır 3: foto bağlantısı eksik.'] }, []])
  const renewed = { name: 'Çeyrek altın', photo: '/api/media/altin.jpg', priceTl: 9850, stockCount: 40 }
  expect(listCards(shop.workspaceId)).toMatchObject([renewed])
  // The first row is a title with a date, and the header is the second. The list has no stock, so
  // the 40 from before stays.
  const titled = 'Güncel fiyatlar;29.12.2026\nAltın;Fiyat\nÇeyrek altın;9.900'
  expect(await importCsv(shop, titled)).toEqual({ saved: 1, errors: [], notes: [] })
  expect(listCards(shop.workspaceId), 'under a title').toMatchObject([{ ...renewed, priceTl: 9900 }])
})

/**
 * The discount here is the supplier's, on the purchase price, and must not reach customers.
 * 2.291,67 with 20 percent VAT is 2.750,00.
 */
const WITH_SUPPLIERS = 'Alış fiyatı;İskonto;Satış fiyatı;KDV;KDV dahil satış fiyatı'

// Each case gives headings, cells, the price expected and, where there is a note, its kind. Of 100
// beside 120 the second is the same price with VAT. Of 45 beside 60 it is not, since even 25
// percent would make only 56.25. Without VAT, 99,90 at 20 percent becomes 119.88; where the rate
// is unknown there is no price at all.
test.each([
  ['in another currency', 'PRICE;CURRENCY_CODE', '45.00;USD', null, 'otherCurrency'],
  ['in another currency by its number', 'Satış fiyatı;Döviz tipi', '45,00;1', null, 'otherCurrency'],
  ['in another currency under a short heading', 'Fiyat;PB', '45,00;USD', null, 'otherCurrency'],
  ['in another currency for all', 'Fiyat €', '45,00', null, 'otherCurrency'],
  ['with the sign of another currency', 'Fiyat', '$45', null, 'otherCurrency'],
  ['in lira, whose sign Excel did not know', 'Fiyat;Para birimi', '?45,00;?', 45],
  ['in lira, beside one in dollars', 'Fiyat USD;Fiyat TL', '1,00;45,00', 45],
  ['with and without VAT', WITH_SUPPLIERS, '1.490,00;35;2.291,67;20;2.750,00', 2750],
  ['with VAT beside its list price', 'Satış fiyatı;Liste fiyatı (KDV dahil)', '45;60', 45],
  ['with VAT under a short heading', 'Fiyat;KDV;KDV dahil', '100;20;120', 120],
  ['with VAT under an English heading', 'price;price_with_vat', '100;120', 120],
  ['beside what a dealer pays', 'Depocu fiyatı;İskonto;Satış fiyatı', '80;10;120', 120],
  ['beside what is only called a dealer’s', 'Bayi;İskonto;Satış fiyatı', '80;10;120', 120],
  ['without VAT, as a letter says', 'Fiyat;KDV D/H;KDV', '100;H;20', 120],
  ['without VAT, as the row says', 'Fiyat;KDV dahil;KDV oranı', '99,90;Hayır;%20', 119.88],
  ['without VAT at an unknown rate', 'Fiyat + KDV', '100', null, 'withoutVat'],
  ['of nothing', 'Satış fiyatı', '0,00', null, 'noPrice'],
])('a price %s is told to customers as they pay it', (_case, header, cells, priceTl, about?: string) => {
  const { products, notes } = readCsv(`ad;foto;${header}\nŞal;${PHOTO};${cells}`)
  expect(products[0]!.priceTl).toBe(priceTl)
  expect(products[0]!.discountPercent).toBeUndefined()
  // Where a case names no kind, both sides are undefined: there may be no note but the one on
  // unread columns.
  expect(notes.find((note) => note.about !== 'unread')).toEqual(about && { about, names: ['Şal'] })
})

// The remark stands in the first cell of a row of its own and holds for the whole list. At 100
// with 20 percent VAT, "not included" gives 120 and "included" 100, and dollars give no price.
test('a remark under the list says what its prices are', () => {
  const priceUnder = (remark: string) =>
    readCsv(`ad;foto;fiyat;kdv\nŞal;${PHOTO};100;20\n${remark}`).products[0]!.priceTl
  expect(priceUnder('Fiyatlarımıza KDV dahil değildir.')).toBe(120)
  expect(priceUnder('Fiyatlarımız dolar üzerindendir.')).toBeNull()
  expect(priceUnder('Fiyatlarımıza KDV dahildir.')).toBe(100)
})

// The three cards differ in where their price comes from: the list, a person and the store. Only
// what the list brought may go.
test('a list without a price that customers can pay takes away what an earlier one brought, and nothing else', async () => {
  const shop = makeActor()
  const names = ['Liste', 'Yazılan', 'Mağazanın']
  const bring = (header: string, cells: string) =>
    importCsv(shop, [`ad;foto;${header}`, ...names.map((name) => `${name};${PHOTO};${cells}`)].join('\n'))
  // Sorted by name, so that the pairs below are those of Liste, Mağazanın and Yazılan, in this
  // order.
  const told = () =>
    sortByName(listCards(shop.workspaceId)).map(({ priceTl, discountPercent }) => [priceTl, discountPercent])
  await bring('fiyat;indirim', '45;35')
  saveCards(shop.workspaceId, [{ name: 'Yazılan', priceTl: 50, discountPercent: 10 }])
  importCards(shop.workspaceId, 'store', [{ name: 'Mağazanın', priceTl: 60 }])

  // A list with only a stock column says nothing about prices, so none changes.
  await bring('stok', '3')
  expect(told()).toEqual([
    [45, 35],
    [60, 35],
    [50, 10],
  ])
  // The price is in euros, and 35 is now the supplier's discount. Liste loses both values, and
  // Mağazanın keeps the store's 60 but loses the 35 percent from the first list.
  const { notes } = await bring('alış fiyatı;iskonto;fiyat;para birimi', '20;35;45;EUR')
  expect(told()).toEqual([
    [null, null],
    [60, null],
    [50, 10],
  ])
  expect(notes).toContainEqual({ about: 'lostPrice', names: ['Liste'] })
})

// Read as a bare number, "50 TL" would become 50 percent. "yok" gives null, which says that there
// is no discount, while undefined leaves the question open.
test('a discount in lira or in words is no percentage, and the result says so', () => {
  const rows = ['Şal;50 TL', 'Kupa;%50', 'Kase;yok', 'Tabak;2 al 1 öde'].map((row) => `${row};${PHOTO}`)
  const { products, notes } = readCsv(['ad;indirim;foto', ...rows].join('\n'))
  expect(products.map(({ discountPercent }) => discountPercent)).toEqual([undefined, 50, null, undefined])
  expect(notes).toEqual([{ about: 'moneyDiscount', names: ['Şal', 'Tabak'] }])
})

// Files count as the same kind by their headings, whatever the case of the letters.
test('the result names what the last such file had and this one lacks', async () => {
  const shop = makeActor()
  const { workspaceId } = shop
  const missing = async (header: string, ...rows: string[]) => {
    const { notes } = await importCsv(shop, [header, ...rows].join('\n'))
    return notes!.find(({ about }) => about === 'missing')?.names
  }
  const [shovel, salt, glove] = ['Kar küreği', 'Tuz', 'Eldiven'].map((name) => `${name};${PHOTO};9`) as [
    string,
    string,
    string,
  ]
  expect(await missing('ad;foto;stok', shovel, salt, glove)).toBeUndefined()
  // This file has a price instead of a stock column, so it is another kind: it reports nothing
  // missing and does not replace the first as the one to compare with.
  expect(await missing('ad;foto;fiyat', glove)).toBeUndefined()
  // Eldiven stands in the file, though its row is refused, and so is not missing.
  expect(await missing('AD;Foto;Stok', salt, 'Eldiven;http://a;9')).toEqual(['Kar küreği'])
  // Eldiven was not taken over from the last file, so its absence is not reported now.
  expect(await missing('ad;foto;stok', salt)).toBeUndefined()
  // To be missing is only reported. The stock on the card stays.
  expect(listCards(workspaceId).map(({ stockCount }) => stockCount)).toEqual([9, 9, 9])
})

// A pattern that tries the blanks again from every position would take far too long on half a
// million of them, and the test would run out of time. Both such cells must end as errors.
test('a long text costs no row, and cells full of blanks hold up nobody', () => {
  const blanks = ' '.repeat(500_000)
  const rows = [
    `Şal;${PHOTO};10;${'Elde yıka. '.repeat(500)}`,
    `Kupa;${PHOTO};1${blanks}x;`,
    `Kase;${PHOTO}${blanks}x;10;`,
  ]
  const { products, errors } = readCsv(['ad;foto;fiyat;kullanım', ...rows].join('\n'))
  expect(products).toMatchObject([{ name: 'Şal', useInstruction: expect.stringMatching(/^Elde yıka/) }])
  expect(errors).toHaveLength(2)
})

// One clear amount tells how the unclear ones beside it are meant. 1250.000 can only have a
// decimal point, so 450.000 below it is 450 and not 450 thousand.
test('numbers are read as a program writes them, with three decimals, or as people do', () => {
  const read = (...rows: string[]) =>
    readCsv(['ad;foto;fiyat;stok;indirim', ...rows.map((row, at) => `Boru ${at};${PHOTO};${row}`)].join('\n'))
  const numbersIn = (...rows: string[]) =>
    read(...rows).products.map(({ priceTl, stockCount, discountPercent }) => [
      priceTl,
      stockCount,
      discountPercent,
    ])
  expect(numbersIn('1250.000;12,000;10,000', '450.000;0,000;0,000')).toEqual([
    [1250, 12, 10],
    [450, 0, null],
  ])
  // 45,50 shows that the comma is the decimal mark, so 12,000 is 12. Parts of a metre are rounded
  // down, and a count below zero becomes 0.
  expect(numbersIn('12,50;12,000;', '9,90;45,50 m;', '5,00;-3;').map(([, stock]) => stock)).toEqual([
    12, 45, 0,
  ])
  // Here 1250,000 settles the comma, so the dot in 1.250 separates thousands.
  expect(numbersIn('1250,000;1.200;', '1.250;5;', '1.250.00;;', '89,90;;').map(([price]) => price)).toEqual([
    1250, 1250, 1250, 89.9,
  ])
  expect(read('12.5.2026;1;', '12.5,50;1;').errors, 'a date and a slip').toHaveLength(2)
})

// One row of Elbise is refused, so its total is unknown. The 0 of the other row alone would call
// it sold out, while Şal, fully read, keeps its 0.
test('a product whose rows are not all read keeps its stock', () => {
  const rows = ['ad;foto;stok', `Elbise;${PHOTO};0`, 'Elbise;http://a;7', `Şal;${PHOTO};0`]
  expect(readCsv(rows.join('\n'))).toMatchObject({
    products: [
      { name: 'Elbise', stockCount: undefined },
      { name: 'Şal', stockCount: 0 },
    ],
    errors: ['Satır 3: foto bağlantısı https değil.'],
    notes: [{ about: 'partial', names: ['Elbise'] }],
  })
})

// In the expected text, a name is followed by its price and then its stock, each left out if there
// is none. For Simit, 200 bought less 140 sold leaves 60, so these are pieces and not prices. The
// two candles are told apart by scent, but Lavanta sabunu does not get its scent a second time.
test.each([
  ['a hotel', 'Oda Adı;Gecelik fiyat;Durum', ['Suit;4.500 TL;', 'Bahçe katı;3.200 TL;dolu'], 'Suit 4500'],
  ['a jeweller', ';ALIŞ;SATIŞ', ['Gram altın;5.610,00;5.720,00'], 'Gram altın 5720'],
  ['what has come and gone', 'Ürün;Alış;Satış;Kalan', ['Simit;200;140;60'], 'Simit 60'],
  ['a second-hand bookseller', 'Kitap;Yazar;Fiyat;Durum', ['Huzur;Tanpınar;300;satıldı'], ''],
  [
    'a butcher',
    'ÜRÜN;KG FİYATI;STOK DURUMU',
    ['Kıyma;620;var', 'Kuzu;980;bitti'],
    'Kıyma 620 null, Kuzu 980 0',
  ],
  [
    'a fishmonger',
    'Çeşit;Fiyat;Durum',
    ['Levrek;380 TL/kg;var', 'Hamsi;180;bitti', 'Çupra;350,-;taze'],
    'Levrek 380 null, Çupra 350',
  ],
  ['a florist', 'Buket;Fiyat;Stok', ['Gül;850;3', 'Gelin;sorunuz;sipariş üzerine'], 'Gül 850 3, Gelin'],
  [
    'a candle maker',
    'Ürün;Koku;Fiyat',
    ['Mum;Vanilya;180', 'Mum;Lavanta;190', 'Lavanta sabunu;Lavanta;90', 'Fitil;12;5'],
    'Mum Vanilya 180, Mum Lavanta 190, Lavanta sabunu 90, Fitil 5',
  ],
  [
    'a shirt maker',
    'Model;Renk;Toptan;Perakende',
    ['Keten;Mavi;320;650', 'Keten;Bej;320;690'],
    'Keten 650, Keten 690',
  ],
])('the list of %s is read as it is kept', (_case, header, rows, told) => {
  // Adds the photo column at the end, with its heading in the first row, so that the cases can do
  // without it.
  const { products, errors } = readCsv(
    [header, ...rows].map((row, at) => `${row};${at ? PHOTO : 'foto'}`).join('\n'),
  )
  // What is full or sold is still among the products, marked as withdrawn, and must be left out
  // here.
  const sold = products.filter(({ isWithdrawn }) => !isWithdrawn)
  // A stock of null is written as "null", as for the butcher's "var", and differs from undefined,
  // where nothing is written.
  const words = sold.map(({ name, priceTl, stockCount }) =>
    [name, priceTl ?? [], stockCount === undefined ? [] : String(stockCount)].flat().join(' '),
  )
  expect([words.join(', '), errors]).toEqual([told, []])
})

// The unknown heading "Oyuncak" is taken for the names, and the note tells the shop of this guess.
test('what stands in a list and is no number is left out, and the result says so', () => {
  const rows = ['Oyuncak;Fiyat;Stok;Foto', `Bebek;sorunuz;3;${PHOTO}`, `Tren;450;sipariş üzerine;${PHOTO}`]
  expect(readCsv(rows.join('\n')).notes).toEqual([
    { about: 'noPrice', names: ['Bebek'] },
    { about: 'partial', names: ['Tren'] },
    { about: 'guessedName', names: ['Oyuncak'] },
  ])
  // The same word in both rows names no product, so a guess at this column would be wrong, and the
  // list is refused.
  expect(readCsv(`Tür;Fiyat;Foto\nYüzük;900;${PHOTO}\nYüzük;950;${PHOTO}`).errors, 'no names').toHaveLength(1)
})

// Rows below the first repeat only the handle, and take name and photo from the product. Siyah has
// 4 + 1 and Mavi 3 + 0. The photo on the second Mavi row serves that colour, and the last row has
// only a picture and makes no product.
test('a store’s export names a product and its options once', () => {
  const rows = [
    'Handle,Title,Option1 Name,Option1 Value,Variant SKU,Variant Inventory Qty,Variant Price,Image Src',
    `canta,Çanta,Color,Siyah,C1,4,1250.00,${PHOTO}`,
    'canta,,,Kahve,C2,2,1250.00,',
    'canta,,,Siyah,C3,1,1250.00,',
    'canta,,,Mavi,C4,3,1250.00,',
    `canta,,,Mavi,C5,0,1250.00,${PHOTO}?mavi`,
    `canta,,,,,,,${PHOTO}?2`,
  ]
  expect(readCsv(rows.join('\n')).products).toMatchObject([
    { name: 'Çanta', color: 'Siyah', stockCount: 5 },
    { name: 'Çanta', color: 'Kahve', stockCount: 2, photo: PHOTO },
    { name: 'Çanta', color: 'Mavi', stockCount: 3, photo: `${PHOTO}?mavi` },
  ])
})

// The first text of each case is what the cards must say, the others are the file. Lavanta costs
// its reduced 95 and has 9 + 5 in stock. Archived Gül stays out with its second row, too, where
// the status is empty. A stock that is not tracked, or may be oversold, gives null and not 0 or
// -2. Mum costs 280 where its reduced price has ended.
test.each([
  [
    'Lavanta 95 TL: 14, Mum 280 TL: 0',
    'İsim,Satış Fiyatı,İndirimli Fiyatı,Silindi mi?,Resim URL,Stok:Ev,Stok:Atölye,Varyant Aktiflik',
    `Lavanta,120,95,FALSE,${PHOTO},9,5,TRUE`,
    `Gül,90,,TRUE,${PHOTO},7,,TRUE`,
    `Defne,90,,FALSE,${PHOTO},7,,FALSE`,
    `Mum,280,,FALSE,${PHOTO},,0,TRUE`,
  ],
  [
    'Lavanta 95 TL: 14, Mum 280 TL: 0, Kutu 750 TL: null, Set 320 TL: null',
    'Handle,Title,Published,Variant Inventory Tracker,Variant Inventory Qty,Variant Inventory Policy,Variant Price,Image Src,Status',
    `lavanta,Lavanta,true,shopify,14,deny,95,${PHOTO},active`,
    `gul,Gül,true,shopify,3,deny,90,${PHOTO},archived`,
    'gul,,,shopify,3,deny,90,,',
    `mum,Mum,true,shopify,0,deny,280,${PHOTO},active`,
    `kutu,Kutu,true,,0,deny,750,${PHOTO},active`,
    `set,Set,true,shopify,-2,continue,320,${PHOTO},active`,
  ],
  [
    'Lavanta 95 TL: 14, Mum 280 TL: 0',
    'İsim,Yayımlanmış,İndirimli fiyatın bittiği tarih,Stok,Yok satmaya izin?,İndirimli satış fiyatı,Normal fiyat,Görseller',
    `Lavanta,1,,14,0,95,120,${PHOTO}`,
    `Gül,-1,,14,0,,90,${PHOTO}`,
    `Mum,1,2026-01-05,0,0,199,280,${PHOTO}`,
  ],
])('of a store’s export, what is sold gets a card, with what customers pay: %s', async (sold, ...rows) => {
  const { cards, errors } = await importInto(rows.join('\n'))
  const told = cards.map(({ name, priceTl, stockCount }) => `${name} ${priceTl} TL: ${stockCount}`)
  expect([told.join(', '), errors]).toEqual([sold, []])
})

// The second file still says 7 in stock, but the product is closed for sale, so its card goes to 0
// and keeps its price. Without a card it would get none, as the test above shows.
test('what a list no longer sells has sold out where it has a card', async () => {
  const shop = makeActor()
  await importInto(`ad;foto;fiyat;stok;durum\nGül;${PHOTO};90;7;Satışta`, shop)
  const { cards, saved } = await importInto(`ad;foto;fiyat;stok;durum\nGül;${PHOTO};90;7;Satışa kapalı`, shop)
  expect({ saved, cards }).toEqual({ saved: 1, cards: [{ name: 'Gül', priceTl: 90, stockCount: 0 }] })
})

// Siyah adds up to 4 + 2, and Mavi has 1. Tags and photo come from the parent row, which makes no
// product itself. "Elbise - Keten" is a simple product, so the dash belongs to its name and must
// not be cut.
test('variants that a store’s export names “Elbise - S” are one product for each colour', () => {
  const rows = [
    'ID,Type,SKU,Name,Stock,Regular price,Tags,Images,Attribute 1 name,Attribute 1 value(s),Attribute 2 value(s)',
    `1,variable,E,Elbise,,,#elbise,${PHOTO},Renk,"Siyah, Mavi","S, M"`,
    '2,variation,E-1,"Elbise - Siyah, S",4,900,,,Renk,Siyah,S',
    '3,variation,E-2,"Elbise - Siyah, M",2,900,,,Renk,Siyah,M',
    '4,variation,E-3,"Elbise - Mavi, M",1,950,,,Renk,Mavi,M',
    `5,simple,K,Elbise - Keten,7,1200,,${PHOTO},,,`,
  ]
  const { products, errors } = readCsv(rows.join('\n'))
  expect(errors).toEqual([])
  const shared = { name: 'Elbise', savedTags: '#elbise', photo: PHOTO }
  expect(products).toMatchObject([
    { ...shared, color: 'Siyah', stockCount: 6, priceTl: 900 },
    { ...shared, color: 'Mavi', stockCount: 1, priceTl: 950 },
    { name: 'Elbise - Keten', stockCount: 7, priceTl: 1200 },
  ])
})

// Each file must give exactly one error and no card. A workbook is a zip archive, which begins
// with "PK". The open quote is reported at row 3, where it starts, and not at the end of the file.
// 5001 products are one more than the limit.
test.each([
  ['a workbook', 'PK\u0003\u0004\u0014\u0000', 'CSV değil'],
  [
    'a quote that is never closed',
    `ad;foto\nKupa;${PHOTO}\n"Kase;${PHOTO}\nTabak;${PHOTO}`,
    'Satır 3: açılan tırnak',
  ],
  ['other columns', `kod;marka\nKupa;${PHOTO}`, '“ad” ve “foto”'],
  ['no column of photos', `Ürün adı;Stok\nKupa;4`, 'Fotoğraf sütunu yok'],
  ['no products', 'ad;foto\n;\n', 'ürün satırı yok'],
  ['nothing but empty rows', `ad;foto${'\n'.repeat(50_001)}`, 'boş satır'],
  [
    'too many products',
    `ad;foto${Array.from({ length: 5001 }, (_, n) => `\nKupa ${n};${PHOTO}`).join('')}`,
    '5.000',
  ],
])('%s saves nothing and says why', async (_case, csv, reason) => {
  expect(await importInto(csv)).toEqual({ saved: 0, cards: [], errors: [expect.stringContaining(reason)] })
})

// Going through a million headings again for each of 5000 rows would take five billion steps, so
// the work for a row must not grow with the columns. All rows name one product, hence one card.
test('a header of very many columns is read', async () => {
  const csv = `ad;foto${';x'.repeat(1_000_000)}${`\nKupa;${PHOTO}`.repeat(5000)}`
  expect(await importInto(csv)).toMatchObject({ saved: 1, errors: [] })
})
