/*
 * Plays through the life of a store connection: connecting, writing and importing products,
 * sending prices, and removing the store with its stock counts. Each test makes its own shops, so
 * that they can share one data folder without meeting. A store from makeStore already has three
 * sample products, which the expected numbers include. Refusals are recognised by a piece of their
 * Turkish text.
 */
import { expect, test } from 'vitest'
import { findAssetByRef } from '#service/media/assets.ts'
import { cards, findCardByName, saveCards } from '#service/products/cards.ts'
import { listDeskCards, saveStoreUrl } from '#service/products/edit-cards.ts'
import { importCsv } from '#service/products/import-csv.ts'
import { importFeed } from '#service/products/import-feed.ts'
import { storeProductsOf } from '#service/sandbox/store-products.ts'
import { DATA_DIR } from '#service/store/data-dir.ts'
import { recordsOf } from '#tests/kit/handed-data.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { makeStore } from '#tests/kit/make-store.ts'
import { storedIn } from '#tests/kit/stored.ts'
import { listStores, removeStore } from './counted-products.ts'
import { importProducts, sendStockPrice, writeProduct } from './store-calls.ts'
import { connectStore } from './stores.ts'

/**
 * The capital letter and the path are there on purpose: the address must be reduced to the bare
 * host, or the same shop could be connected twice.
 */
const SHOPIFY = {
  storeId: 'shopify',
  shopUrl: 'https://Firin.myshopify.com/admin',
  token: 'secret-key',
  extra: '',
}
const MUG = { title: 'Kupa', description: 'El yapımı' }

test('a store is connected once, to one shop, and its keys are nowhere in the clear', async () => {
  const [shop, other] = [makeActor(), makeActor()]
  await connectStore(shop, SHOPIFY)
  // The same shop in another spelling and with a new key. The list below must have exactly one
  // entry, so this replaces the first connection.
  await connectStore(shop, { ...SHOPIFY, shopUrl: 'firin.myshopify.com', token: 'secret-new' })
  const { stores } = listStores(shop.workspaceId)
  expect(stores).toMatchObject([{ label: 'Shopify', shopUrl: 'firin.myshopify.com', create: true }])

  const onDisk = storedIn(DATA_DIR)
  // Shows that the search reaches the stored data. Without it, the next line would also pass on an
  // empty folder.
  expect(onDisk).toContain('firin.myshopify.com')
  expect(onDisk).not.toMatch(/secret-(key|new)/)
  // Neither the list nor the owner's copy of the records may mention a key, not even in its sealed
  // form.
  expect(JSON.stringify([stores, recordsOf(shop.workspaceId)])).not.toMatch(/secret|sealed/)

  // One shop address belongs to one workspace at a time, and is free again once the first has
  // removed it.
  await expect(connectStore(other, SHOPIFY)).rejects.toThrow('başka bir işletmeye')
  removeStore(shop, stores[0]!.id)
  await connectStore(other, SHOPIFY)
})

// Each row changes SHOPIFY in a few fields. The second key is missing in its row because “extra”
// stays empty there.
test.each([
  ['a wrong key', { token: 'wrong' }, 'kabul etmedi'],
  ['a missing second key', { storeId: 'woocommerce' }, 'kabul etmedi'],
  ['an address on this machine', { shopUrl: 'https://127.0.0.1' }, 'https adresini'],
  ['a seller id that is none', { storeId: 'trendyol', shopUrl: 'firin', extra: 'x' }, 'ID’yi'],
  ['a site that takes no key', { storeId: 'ideasoft' }, 'XML'],
])('%s connects nothing', async (_case, changes, reason) => {
  const shop = makeActor()
  await expect(connectStore(shop, { ...SHOPIFY, ...changes })).rejects.toThrow(reason)
  // A refusal must not leave a half-made connection behind.
  expect(listStores(shop.workspaceId).stores).toEqual([])
})

test('a product is written once, imported once, and its card follows a new price', async () => {
  const shop = makeActor()
  const woo = await makeStore(shop, 'woocommerce')
  const connectionId = woo.store.id
  await writeProduct(shop, { ...MUG, connectionId, stock: 4 })
  // The title differs only in its capitals, so this is the same product. It takes the new spelling
  // and keeps its stock of 4, though none is sent this time.
  await writeProduct(shop, { ...MUG, connectionId, title: 'KUPA' })
  // Only the written mug has a description, which tells it from the samples.
  const written = storeProductsOf(woo).filter(({ description }) => description)
  expect(written).toMatchObject([{ title: 'KUPA', stock: 4 }])
  expect(written[0]).not.toHaveProperty('price')

  await importProducts(shop, connectionId)
  // Three samples and the mug make four. The second import meets the same cards, so there are
  // still four of them below.
  expect(await importProducts(shop, connectionId)).toEqual({ saved: 4 })
  const { sku } = written[0]!
  // Read the Turkish way, with a dot for thousands and a comma for decimals: 1250.5. No stock is
  // sent, so the count of 4 must survive.
  sendStockPrice(shop, { connectionId, sku, price: '1.250,50 TL' })

  const all = cards.list(shop.workspaceId)
  expect(all).toHaveLength(4)
  expect(all.find((card) => card.sku === sku)).toMatchObject({ priceTl: 1250.5, stockCount: 4 })
  expect(storeProductsOf(woo).find((product) => product.sku === sku)).toMatchObject({
    price: 1250.5,
    stock: 4,
  })
  // Four cards and four store products make eight, but the mug was given no photo on either side.
  // The other six must lead to assets of this shop.
  const photos = [...all, ...storeProductsOf(woo)].flatMap(({ photo }) => photo || [])
  expect(photos.filter((photo) => findAssetByRef(shop.workspaceId, photo))).toHaveLength(6)
})

// One card has no SKU and the other has its own. Either way the import must find the card again by
// what the store sends back, keep its facts and add the stock, without making a second card.
test.each([{ color: 'Beyaz' }, { sku: 'KUPA-1' }])(
  'a card with %o comes back from a store as itself',
  async (facts) => {
    const shop = makeActor()
    const connectionId = (await makeStore(shop, 'woocommerce')).store.id
    saveCards(shop.workspaceId, [{ name: 'Kupa', ...facts }])
    await writeProduct(shop, { ...MUG, connectionId, stock: 4 })
    await importProducts(shop, connectionId)
    expect(cards.list(shop.workspaceId, { where: { name: 'Kupa' } })).toMatchObject([
      { ...facts, stockCount: 4 },
    ])
  },
)

test('a store gets of the shopkeeper’s notes what is for customers', async () => {
  const shop = makeActor()
  const woo = await makeStore(shop, 'woocommerce')
  // The middle part tells the writer not to mention the price, so neither it nor the amount may
  // reach the store.
  const description = 'El yapımı, fiyatı yazma 250 TL'
  await writeProduct(shop, { ...MUG, connectionId: woo.store.id, description, areNotes: true })
  expect(storeProductsOf(woo)).toContainEqual(
    expect.objectContaining({ title: 'Kupa', description: 'El yapımı' }),
  )
})

// The two platforms lack opposite abilities: the first takes stock by SKU but no new products, the
// second takes new products but neither stock by SKU nor an import.
test('what a platform cannot do, an unknown SKU and a price that is none are refused', async () => {
  const shop = makeActor()
  const market = (await makeStore(shop, 'trendyol')).store.id
  const own = (await makeStore(shop, 'shopify')).store.id

  await expect(writeProduct(shop, { ...MUG, connectionId: market })).rejects.toThrow('yeni ürün almaz')
  await expect(writeProduct(shop, { ...MUG, connectionId: own, price: 'ucuz' })).rejects.toThrow(
    'Fiyat bir sayı',
  )
  await expect(importProducts(shop, own)).rejects.toThrow('içe aktarılamaz')
  expect(() => sendStockPrice(shop, { connectionId: own, sku: 'BAL-1', stock: 1 })).toThrow('SKU ile')
  // This platform does take stock by SKU, so the call gets past the ability check and fails on the
  // code itself.
  expect(() => sendStockPrice(shop, { connectionId: market, sku: 'YOK', stock: 1 })).toThrow(
    '“YOK” kodlu ürün yok',
  )
})

test('a stock that a store counts is no list’s to change', async () => {
  const shop = makeActor()
  await importProducts(shop, (await makeStore(shop, 'woocommerce')).store.id)
  const list = 'ad;foto;fiyat;stok\nKestane balı;https://example.com/bal.jpg;1300;50'
  const { notes } = await importCsv(shop, list)
  // The list's stock of 50 is passed over, and the shopkeeper is told so by name.
  expect(notes).toContainEqual({ about: 'countedByStore', names: ['Kestane balı'] })
  const xml = `<urun><title>Kestane balı</title><sku>BAL-1</sku><resim>https://example.com/bal.jpg</resim>
    <fiyat>1350</fiyat><stok>60</stok></urun>`
  await importFeed(shop, { xml, url: '' })
  // The feed's price is taken, but its 60 is not: the stock remains the 7 that the store counts.
  expect(findCardByName(shop.workspaceId, 'Kestane balı')).toMatchObject({ priceTl: 1350, stockCount: 7 })
})

test('a stock that no store counts any more is not told, and what has sold out stays so', async () => {
  const shop = makeActor()
  const stores = [await makeStore(shop, 'woocommerce'), await makeStore(shop, 'trendyol')]
  const [connectionId, otherId] = stores.map(({ store }) => store.id)
  await writeProduct(shop, { ...MUG, connectionId: connectionId!, stock: 0 })
  await writeProduct(shop, { ...MUG, title: 'Bakır cezve', connectionId: connectionId!, stock: 5 })
  await importProducts(shop, connectionId!)
  saveCards(shop.workspaceId, [{ name: 'Sepet', stockCount: 2 }])
  // Tells two cases apart: false for a card without a stock, and 0 for one that has sold out.
  const stocks = () =>
    Object.fromEntries(
      cards.list(shop.workspaceId).map(({ name, hasStock, stockCount }) => [name, hasStock && stockCount]),
    )

  // The first store alone counts the mug and the coffee pot. The samples are counted by both
  // stores, so removing the second would cost no card its count.
  expect(listStores(shop.workspaceId).stores.map(({ countsAlone }) => countsAlone)).toEqual([2, 0])
  removeStore(shop, connectionId!)
  // The pot loses its 5, the mug stays sold out, and the basket keeps the 2 that was entered by
  // hand and never came from a store.
  const left = { 'Bakır cezve': false, Kupa: 0, Sepet: 2 }
  expect(stocks()).toMatchObject({ ...left, 'Kestane balı': 7 })
  removeStore(shop, otherId!)
  // With the last store gone, the three samples lose their counts as well.
  expect(stocks()).toEqual({ ...left, 'Kestane balı': false, 'Kahve fincanı': false, 'Lale buketi': false })
})

test('a member imports but neither connects nor removes, and another shop reaches nothing', async () => {
  const [shop, other] = [makeActor(), makeActor()]
  const member = makeMember(shop)
  const { id } = (await makeStore(shop, 'woocommerce')).store

  await expect(connectStore(member, SHOPIFY)).rejects.toThrow('yalnızca işletme sahibi')
  expect(() => removeStore(member, id)).toThrow('yalnızca işletme sahibi')
  await expect(writeProduct(other, { ...MUG, connectionId: id })).rejects.toThrow('bulunamadı')
  // Another shop's id raises no error here but must remove nothing. The import on the next line
  // proves that the store is still connected.
  removeStore(other, id)
  expect(await importProducts(member, id)).toEqual({ saved: 3 })
})

test('a card’s store link is https, its own shop’s, and can be removed', () => {
  const shop = makeActor()
  const { workspaceId } = shop
  const { id } = saveCards(workspaceId, [{ name: 'Kupa' }])[0]!
  const link = 'https://magazam.example/kupa'

  expect(() => saveStoreUrl(shop, id, 'javascript:alert(1)')).toThrow('https://')
  expect(() => saveStoreUrl(makeActor(), id, link)).toThrow('bulunamadı')
  saveStoreUrl(shop, id, link)
  expect(cards.get(workspaceId, id)?.storeUrl).toBe(link)
  // An empty link takes the field away instead of storing an empty text.
  saveStoreUrl(shop, id, '')
  expect(cards.get(workspaceId, id)?.storeUrl).toBeUndefined()

  const shown = (search?: string) => listDeskCards(workspaceId, search).cards.map(({ name }) => name)
  const plates = Array.from({ length: 9 }, (_, place) => `Tabak ${place}`)
  saveCards(
    workspaceId,
    plates.map((name) => ({ name })),
  )
  // Of ten cards the desk shows the newest eight without a search, which leaves two to look for.
  // They are searched in capitals, so that case must not matter.
  const older = plates.concat('Kupa').filter((name) => !shown().includes(name))
  expect(
    older.map((name) => shown(name.toUpperCase())),
    'a search finds what is not among the newest',
  ).toEqual(older.map((name) => [name]))
  // Keeps the comparison above from passing on an empty list.
  expect(older).toHaveLength(2)
})
