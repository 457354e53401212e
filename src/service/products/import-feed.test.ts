import { expect, test } from 'vitest'
import { originOf } from '#core/config/hosts.ts'
import { lastRun } from '#service/automation/runs.ts'
import { makeActor } from '#tests/kit/make-actor.ts'
import { cards } from './cards.ts'
import { decodeFeed, importFeed } from './import-feed.ts'

const product = (name: string) =>
  `<urun><urun_adi>${name}</urun_adi><resim>https://magazam.example/a.jpg</resim></urun>`

test('the sample feed makes its cards once, and counts the product without an image', async () => {
  const { workspaceId } = makeActor()
  const source = { xml: ' ', url: `${originOf('sandbox')}/feed.xml` }
  await importFeed(workspaceId, source)

  expect(await importFeed(workspaceId, source)).toEqual({ saved: 2, skipped: 1 })
  expect(cards.list(workspaceId)).toMatchObject([
    { name: 'El yapımı kupa' },
    { priceTl: 1250.5, stockCount: 2 },
  ])
  expect(lastRun(workspaceId, 'xml_feed')).toMatchObject({ itemsCount: 2 })
})

test('pasted text in Google’s form goes before the address', async () => {
  const { workspaceId } = makeActor()
  const xml = `
    <?xml version="1.0"?><rss xmlns:g="http://base.google.com/ns/1.0"><channel><title>Mağaza</title>
      <item>
        <g:id>K1</g:id><title><![CDATA[Kupa & tabak]]>&nbsp;seti</title><g:price>249.90 TRY</g:price>
        <link>javascript:alert(1)</link><g:availability>out of stock</g:availability>
        <g:image_link>https://magazam.example/k.jpg?a=1&amp;b=2</g:image_link>
      </item>
      <item><title>Kase</title><g:image_link>javascript:alert(1)</g:image_link></item>
    </channel></rss>`

  expect(await importFeed(workspaceId, { xml, url: 'https://127.0.0.1' })).toEqual({ saved: 1, skipped: 1 })
  const [card] = cards.list(workspaceId)
  expect(card).toMatchObject({ name: 'Kupa & tabak seti', sku: 'K1', priceTl: 249.9, stockCount: 0 })
  expect([card?.photo, card?.storeUrl]).toEqual(['https://magazam.example/k.jpg?a=1&b=2', undefined])
})

test.each([
  ['89.900', '1250.000', 89.9],
  ['89.900', '249.90 TRY', 89.9],
  ['89.900', '45.500', 89_900],
  ['89.900', '1.250,50', 89_900],
])('a price of %s beside one of %s', async (price, other, priceTl) => {
  const { workspaceId } = makeActor()
  const priced = (amount: string) =>
    product(`Ürün ${amount}`).replace('</urun>', `<fiyat>${amount}</fiyat></urun>`)
  await importFeed(workspaceId, { xml: `<r>${priced(price)}${priced(other)}</r>`, url: '' })
  expect(cards.list(workspaceId)[0]).toMatchObject({ priceTl })
})

test('no entity is expanded, and no file read', async () => {
  const { workspaceId } = makeActor()
  const entities = '<!ENTITY a "ha"><!ENTITY b "&a;&a;"><!ENTITY file SYSTEM "file:///etc/passwd">'
  await importFeed(workspaceId, { xml: `<!DOCTYPE r [${entities}]><r>${product('&b; &file;')}</r>`, url: '' })
  expect(cards.list(workspaceId)).toMatchObject([{ name: '&b; &file;' }])
})

test.each([
  ['half a feed', { xml: `<r>${product('Kupa')}` }, 'okunamadı'],
  ['endless nesting', { xml: '<a>'.repeat(200_000) }, 'okunamadı'],
  ['a web page', { xml: '<html><body>Giriş yap</body></html>' }, 'ürün bulunamadı'],
  ['too many products', { xml: `<r>${product('Kupa').repeat(5001)}</r>` }, '5.000'],
  ['this machine by number', { url: 'https://127.0.0.1/feed.xml' }, 'herkese açık'],
  ['this machine by its other number', { url: 'https://[::1]/feed.xml' }, 'herkese açık'],
  ['another page of the sandbox', { url: `${originOf('sandbox')}/stores` }, 'herkese açık'],
])('%s is refused, and the last run says so', async (_case, source, reason) => {
  const { workspaceId } = makeActor()
  await expect(importFeed(workspaceId, { xml: '', url: '', ...source })).rejects.toThrow(reason)
  expect(cards.count(workspaceId)).toBe(0)
  expect(lastRun(workspaceId, 'xml_feed')?.error?.tr).toContain(reason)
})

test.each([
  ['it declares', '<?xml version="1.0" encoding="ISO-8859-9"?>', 'text/xml; charset=utf-8'],
  ['it is served in', '', 'text/xml; charset=windows-1254'],
  ['it keeps to itself', '', 'text/xml'],
])('a feed is read in the encoding that %s', async (_case, head, type) => {
  const answer = new Response(Buffer.from(`${head}<a>\xFE\xFD\xF0</a>`, 'latin1'), {
    headers: { 'content-type': type },
  })
  expect(await decodeFeed(answer)).toContain('şığ')
})
