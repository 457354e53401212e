/*
 * Runs feeds through import, parsing and decoding, and checks the cards, counts and recorded runs
 * that come of them. Most tests paste XML into importFeed with a fresh actor and then read that
 * workspace's cards. One calls readFeed directly to see the inputs before they are saved, and one
 * gives decodeFeed raw bytes.
 */
import { expect, test } from 'vitest'
import { originOf } from '#core/config/hosts.ts'
import { lastRun } from '#service/automation/runs.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { cards, findCardByName, listCards, saveCards, sortByName } from './cards.ts'
import { decodeFeed, importFeed } from './import-feed.ts'
import { readFeed } from './read-feed.ts'

/**
 * The least that gets a card: a name and an image. Tests add further fields by replacing the
 * closing tag.
 */
const product = (name: string) =>
  `<urun><urun_adi>${name}</urun_adi><resim>https://magazam.example/a.jpg</resim></urun>`

test('the sample feed makes its cards once, and counts the product without an image', async () => {
  const shop = makeActor()
  const { workspaceId } = shop
  // The single space is trimmed away, so the address is what gets read.
  const source = { xml: ' ', url: `${originOf('sandbox')}/feed.xml` }
  await importFeed(shop, source)

  // The second import reports two saved again, yet the list below still holds two cards: the
  // products were matched to their cards, not added.
  expect(await importFeed(shop, source)).toEqual({ saved: 2, skipped: 1 })
  expect(cards.list(workspaceId)).toMatchObject([
    { name: 'El yapımı kupa' },
    { priceTl: 1250.5, stockCount: 2 },
  ])
  expect(lastRun(workspaceId, 'xml_feed')).toMatchObject({ itemsCount: 2 })
})

test('pasted text in Google’s form goes before the address', async () => {
  const shop = makeActor()
  const { workspaceId } = shop
  const xml = `
    <?xml version="1.0"?><rss xmlns:g="http://base.google.com/ns/1.0"><channel><title>Mağaza</title>
      <item>
        <g:id>K1</g:id><title><![CDATA[Kupa & tabak]]>&nbsp;seti</title><g:price>249.90 TRY</g:price>
        <link>javascript:alert(1)</link><g:availability>out of stock</g:availability>
        <g:image_link>https://magazam.example/k.jpg?a=1&amp;b=2</g:image_link>
      </item>
      <item><title>Kase</title><g:image_link>javascript:alert(1)</g:image_link></item>
    </channel></rss>`

  // The address is one that would be refused if it were fetched, so a result at all shows that the
  // text was used. The second item's image is no web address, which leaves it without a photo and
  // so skipped.
  expect(await importFeed(shop, { xml, url: 'https://127.0.0.1' })).toEqual({ saved: 1, skipped: 1 })
  const [card] = cards.list(workspaceId)
  expect(card).toMatchObject({ name: 'Kupa & tabak seti', sku: 'K1', priceTl: 249.9, stockCount: 0 })
  // The escaped ampersand in the image address is decoded, and the script link is dropped instead
  // of saved as the store's address.
  expect([card?.photo, card?.storeUrl]).toEqual(['https://magazam.example/k.jpg?a=1&b=2', undefined])
})

test.each([
  ['', 95],
  ['<g:sale_price_effective_date>2026-12-20T00:00/2027-01-05T00:00</g:sale_price_effective_date>', 120],
])('a price that is reduced for good is what customers pay: %s', async (days, priceTl) => {
  // Without dates the sale price of 95 counts. With a period given, the card keeps the regular
  // 120, since a saved card would go on showing 95 after the sale ended.
  const [shop, sale] = [makeActor(), `<price>120.00 TRY</price><g:sale_price>95.00 TRY</g:sale_price>${days}`]
  await importFeed(shop, {
    xml: `<r xmlns:g="g">${product('Sabun').replace('</urun>', `${sale}</urun>`)}</r>`,
    url: '',
  })
  expect(cards.list(shop.workspaceId)[0]).toMatchObject({ priceTl })
})

// An amount such as 89.900 can mean 89.9 or 89,900, and its neighbour in the feed decides. Beside
// 1250.000 the point must be a decimal one, as four digits before it are no thousands group.
// Beside 1.250,50 it parts thousands. Where both could be either, as with 45.500, thousands win.
// An amount that is clear by itself, such as 1250.000, is not swayed by its neighbour.
test.each([
  ['89.900', '1250.000', 89.9],
  ['89.900', '249.90 TRY', 89.9],
  ['89.900', '45.500', 89_900],
  ['89.900', '1.250,50', 89_900],
  ['1250.000', '1.250,50', 1250],
  ['12,000', '1250,000', 12],
])('a price of %s beside one of %s', async (price, other, priceTl) => {
  const shop = makeActor()
  const { workspaceId } = shop
  const priced = (amount: string) =>
    product(`Ürün ${amount}`).replace('</urun>', `<fiyat>${amount}</fiyat></urun>`)
  await importFeed(shop, { xml: `<r>${priced(price)}${priced(other)}</r>`, url: '' })
  // Only the first product is checked. The second is there to give the context, and its different
  // name keeps the two from being joined.
  expect(cards.list(workspaceId)[0]).toMatchObject({ priceTl })
})

const photo = (name: string) => `https://magazam.example/${name}.jpg`

test('a Ticimax feed holds photo, price and stock in parts of their own, and its buying price is not shown', () => {
  // One variant with its code, stock, buying price, selling price, currency and a single option,
  // given as a name and a value parted by a space.
  const size = (code: string, option: string, stock: number, currency = 'TL') =>
    `<Secenek><StokKodu>${code}</StokKodu><StokAdedi>${stock}</StokAdedi><AlisFiyati>310,00</AlisFiyati>
      <SatisFiyati>1.249,90</SatisFiyati><ParaBirimi>${currency}</ParaBirimi>
      <EkSecenekOzellik><Ozellik Tanim="${option.split(' ')[0]}" Deger="${option.split(' ')[1]}"/></EkSecenekOzellik></Secenek>`
  const urun = (name: string, ...sizes: string[]) =>
    `<Urun><UrunKartiID>17</UrunKartiID><UrunAdi><![CDATA[${name}]]></UrunAdi>
      <Resimler><Resim>${photo('bir')}</Resim><Resim>${photo('iki')}</Resim></Resimler>
      <UrunSecenek>${sizes.join('')}</UrunSecenek></Urun>`
  // The sizes become one product with stock 4, so the -1 of the second does not lower the sum. The
  // shirt also stands twice in the feed below, and its stock is still 4 and not 8.
  const shirt = urun('Gömlek & kemer', size('G-S', 'Beden S', 4), size('G-M', 'Beden M', -1))
  // Colours stay products of their own. The black one is priced in dollars, so its price is null
  // and the reason is kept, while the brown one keeps its price in lira.
  const bag = urun('Çanta', size('C-1', 'Renk Siyah', 3, 'USD'), size('C-2', 'Renk Kahve', 5))
  // Has a buying price only. That must not turn up as the price, so the input holds nothing but
  // the name.
  const bare =
    '<Urun><UrunAdi>Kase</UrunAdi><UrunSecenek><Secenek><AlisFiyati>9</AlisFiyati></Secenek></UrunSecenek></Urun>'

  // One product may stand in two categories.
  const products = readFeed(`<Root><Urunler>${shirt}${bag}${shirt}${bare}</Urunler></Root>`)
  expect(products.map(({ input }) => input)).toEqual([
    {
      name: 'Gömlek & kemer',
      photo: photo('bir'),
      sku: 'G-S',
      sizeSkus: ['G-M'],
      priceTl: 1249.9,
      stockCount: 4,
    },
    { name: 'Çanta', photo: photo('bir'), sku: 'C-1', color: 'Siyah', stockCount: 3, priceTl: null },
    { name: 'Çanta', photo: photo('bir'), sku: 'C-2', color: 'Kahve', stockCount: 5, priceTl: 1249.9 },
    { name: 'Kase' },
  ])
  expect(products.map(({ unpriced }) => unpriced)).toEqual([undefined, 'otherCurrency', undefined, undefined])
})

test('the colours of a model that bear one code are cards of their own, also when the feed comes again', async () => {
  const shop = makeActor()
  const { workspaceId } = shop
  const colour = (name: string, stock: number) =>
    `<Secenek><StokAdedi>${stock}</StokAdedi><Ozellik Tanim="Renk" Deger="${name}"/></Secenek>`
  // Two rows are black and one is white: black adds up to 3 + 4 = 7, and white stays at 0.
  const sizes = [colour('Siyah', 3), colour('Beyaz', 0), colour('Siyah', 4)].join('')
  const xml = product('Gömlek').replace(
    '</urun>',
    `<StokKodu>GML</StokKodu><UrunSecenek>${sizes}</UrunSecenek></urun>`,
  )
  // The second round would show doubled cards, or one colour written over the other, if the shared
  // code were used to find a card.
  for (let time = 0; time < 2; time++) await importFeed(shop, { xml, url: '' })
  expect(cards.list(workspaceId).map(({ color, stockCount }) => [color, stockCount])).toEqual([
    ['Siyah', 7],
    ['Beyaz', 0],
  ])
})

test('an IdeaSoft feed is read, and a price that is not in lira is left out and counted', async () => {
  const shop = makeActor()
  const { workspaceId } = shop
  const item = (code: string, price: string, currency: string) =>
    `<item><id>${price}</id><stockCode>${code}</stockCode><label>Filtre ${code}</label>
      <buyingPrice>90.0000</buyingPrice><price1>${price}</price1><currencyAbbr>${currency}</currencyAbbr>
      <stockAmount>12.00</stockAmount><picture1Path>${photo(code)}</picture1Path></item>`
  const xml = `<root>${item('F1', '249.9000', 'TL')}${item('F2', '49.900', 'USD')}</root>`
  // The product in dollars is still saved, only without a price, so it counts under both saved and
  // otherCurrency.
  expect(await importFeed(shop, { xml, url: '' })).toEqual({ saved: 2, skipped: 0, otherCurrency: 1 })
  expect(cards.list(workspaceId)).toMatchObject([
    { name: 'Filtre F1', sku: 'F1', photo: photo('F1'), priceTl: 249.9, stockCount: 12 },
    { name: 'Filtre F2', hasPrice: false, stockCount: 12 },
  ])
})

test('a price without VAT is told with it, and none where the rate is not known', async () => {
  const shop = makeActor()
  const { workspaceId } = shop
  const priced = (name: string, more: string) =>
    product(name).replace('</urun>', `<KDVDahil>false</KDVDahil>${more}</urun>`)
  // With VAT of 20 percent, 2291.67 becomes 2750.004 and is rounded to 2750. The second has no
  // rate, so its price cannot be told. The third costs 0, which counts as no price even though its
  // rate is known.
  const xml = `<r>${priced('Kupa', '<fiyat>2291,67</fiyat><KdvOrani>20</KdvOrani>')}
    ${priced('Kase', '<fiyat>100,00</fiyat>')}${priced('Vazo', '<fiyat>0,00</fiyat><KdvOrani>20</KdvOrani>')}</r>`
  expect(await importFeed(shop, { xml, url: '' })).toEqual({
    saved: 3,
    skipped: 0,
    withoutVat: 1,
    noPrice: 1,
  })
  expect(listCards(workspaceId).map(({ priceTl }) => priceTl)).toEqual([2750, null, null])
})

test('the sizes of a Google feed are one card, also when the first has left the feed', async () => {
  const shop = makeActor()
  const { workspaceId } = shop
  // The price follows from the length of the id: ES, EM, TS and R1 cost 200, and EXL costs 300.
  const item = (id: string, title: string, availability: string, more = '') =>
    `<item><g:id>${id}</g:id><title>${title}</title><g:price>${id.length}00.00 TRY</g:price>
      <g:availability>${availability}</g:availability><g:image_link>${photo(id)}</g:image_link>
      <g:size>${id.slice(1)}</g:size>${more}</item>`
  const group = '<g:item_group_id>E</g:item_group_id>'
  const dress = [
    item('ES', 'Elbise - S', 'out of stock', group),
    item('EM', 'Elbise - M', 'in stock', group),
    item('EXL', 'Elbise - XL', 'out of stock', group),
  ]
  // No group id here: equal names and differing sizes are what make these one card.
  const shirts = ['TS', 'TM'].map((id) => item(id, 'Tişört', 'out of stock'))
  // Without a size, nothing says that two products of one name are the same, so the rings stay two
  // cards.
  const rings = ['R1', 'R2'].map((id) => item(id, 'Yüzük', 'in stock').replace(/<g:size>.*<.g:size>/, ''))
  const read = (items: string[]) =>
    importFeed(shop, { xml: `<rss xmlns:g="g">${items.join('')}</rss>`, url: '' })

  // An earlier release made a card of each size.
  saveCards(workspaceId, [
    { name: 'Tişört', sku: 'TS', stockCount: 3 },
    { name: 'Tişört', sku: 'TM', stockCount: 5 },
    { name: 'Elbise - S', sku: 'ES', photo: photo('ES') },
    { name: 'Elbise - M', sku: 'EM', photo: photo('EM'), savedTags: '#elbise', discountPercent: 10 },
  ])
  // Four cards: the dress, the shirt and two rings. The dress has sizes at 200 and 300, so it is
  // saved without a price and counted in severalPrices.
  expect(await read([...dress, ...shirts, ...rings])).toEqual({ saved: 4, skipped: 0, severalPrices: 1 })
  const seen = () =>
    sortByName(listCards(workspaceId)).map(({ name, priceTl, stockCount }) => [name, priceTl, stockCount])
  // The dress has one size in stock without a count, which makes its whole stock null. Both shirts
  // are out of stock, hence 0.
  expect(seen()).toEqual([
    ['Elbise', null, null],
    ['Tişört', 200, 0],
    ...rings.map(() => ['Yüzük', 200, null]),
  ])
  // Planned posts know it by this name.
  const dressCard = findCardByName(workspaceId, 'Elbise - M')
  // The joined card answers to the old name of a size and keeps the tags saved on it, but the
  // discount that only one size had is gone.
  expect(dressCard).toMatchObject({ name: 'Elbise', savedTags: '#elbise', hasDiscount: false })
  // First only XL is left in the feed, then only S. Each time the same dress card must be found,
  // and it ends with the price and stock of S. Shirts and rings are absent from both feeds and
  // stay as they were.
  await read(dress.slice(2))
  await read(dress.slice(0, 1))
  expect(seen()).toEqual([['Elbise', 200, 0], ['Tişört', 200, 0], ...rings.map(() => ['Yüzük', 200, null])])
})

test('no entity is expanded, and no file read', async () => {
  const shop = makeActor()
  const { workspaceId } = shop
  // One entity nests another and one points to a local file. The name must keep both references as
  // plain text.
  const entities = '<!ENTITY a "ha"><!ENTITY b "&a;&a;"><!ENTITY file SYSTEM "file:///etc/passwd">'
  await importFeed(shop, { xml: `<!DOCTYPE r [${entities}]><r>${product('&b; &file;')}</r>`, url: '' })
  expect(cards.list(workspaceId)).toMatchObject([{ name: '&b; &file;' }])
})

// The product count is one above the limit of 5000. The last address is on the sandbox host but is
// not the sample feed, so it gets no exception.
test.each([
  ['half a feed', { xml: `<r>${product('Kupa')}` }, 'okunamadı'],
  ['endless nesting', { xml: '<a>'.repeat(200_000) }, 'okunamadı'],
  ['a web page', { xml: '<html><body>Giriş yap</body></html>' }, 'ürün bulunamadı'],
  [
    'too many products',
    { xml: `<r>${Array.from({ length: 5001 }, (_, n) => product(`Kupa ${n}`)).join('')}</r>` },
    '5.000',
  ],
  ['this machine by number', { url: 'https://127.0.0.1/feed.xml' }, 'herkese açık'],
  ['this machine by its other number', { url: 'https://[::1]/feed.xml' }, 'herkese açık'],
  ['another page of the sandbox', { url: `${originOf('sandbox')}/stores` }, 'herkese açık'],
])('%s is refused, and the last run says so', async (_case, source, reason) => {
  const shop = makeActor()
  const { workspaceId } = shop
  // Each case sets either the text or the address, and the other stays blank. The same reason must
  // reach the caller and the recorded run, with no card saved.
  await expect(importFeed(shop, { xml: '', url: '', ...source })).rejects.toThrow(reason)
  expect(cards.count(workspaceId)).toBe(0)
  expect(lastRun(workspaceId, 'xml_feed')?.error?.tr).toContain(reason)
})

test.each([
  ['it declares', '<?xml version="1.0" encoding="ISO-8859-9"?>', 'text/xml; charset=utf-8'],
  ['it is served in', '', 'text/xml; charset=windows-1254'],
  ['it keeps to itself', '', 'text/xml'],
])('a feed is read in the encoding that %s', async (_case, head, type) => {
  // Latin-1 writes each character as one byte, so these are the raw bytes FE FD F0, which spell
  // şığ in both Turkish encodings. As UTF-8 they are invalid, which sends the last case to the
  // fallback.
  const answer = new Response(Buffer.from(`${head}<a>\xFE\xFD\xF0</a>`, 'latin1'), {
    headers: { 'content-type': type },
  })
  expect(await decodeFeed(answer)).toContain('şığ')
})
