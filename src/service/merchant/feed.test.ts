/*
 * Takes shops from a saved merchant id and saved cards to the feed's XML and the lookup of a
 * picture. Storing an id creates the token that opens both, so the tests reach a feed through
 * openFeed. writeFeed builds its text anew from the stored cards on each call, so cards have to be
 * saved before it.
 */
import { expect, test, vi } from 'vitest'
import type { Actor } from '#service/accounts/actor.ts'
import { keepFile } from '#service/media/assets.ts'
import { type CardInput, saveCards } from '#service/products/cards.ts'
import { makeActor, makeMember } from '#tests/kit/make-actor.ts'
import { makeShopWithBioPage } from '#tests/kit/make-bio-page.ts'
import { findFeedPhoto, writeFeed } from './feed.ts'
import { merchantFeedOf, storeMerchantId } from './merchant.ts'

const PHOTO = 'https://example.com/kupa.jpg?w=1&h=2'

/**
 * The address ends in the token and feed.xml, so the token is second from the end. Saving again
 * returns the same one.
 */
function openFeed(shop: Actor, merchantId = '123456789'): string {
  storeMerchantId(shop, merchantId)
  return merchantFeedOf(shop.workspaceId).feedUrl.split('/').at(-2)!
}

test('only the owner saves an id, only digits, and the address outlasts a new id', () => {
  const shop = makeActor()
  expect(() => storeMerchantId(makeMember(shop, 'approver'), '123')).toThrow(/sahib/)
  expect(() => storeMerchantId(shop, 'MC-123')).toThrow(/rakam/)
  // Both refusals came before anything was stored, so there is still no address.
  expect(merchantFeedOf(shop.workspaceId).feedUrl).toBe('')
  expect(openFeed(shop)).toBe(openFeed(shop, ' 987 654 '))
  expect(merchantFeedOf(shop.workspaceId).merchantId).toBe('987654')
})

test('the feed lists cards with price and photo, whatever their names hold', () => {
  const { shop, slug } = makeShopWithBioPage()
  // Just the first card has both a price and a photo. Its vertical tab cannot stand in XML and
  // becomes a space.
  const [card] = saveCards(shop.workspaceId, [
    { name: 'Çay & <kupa>\v2', photo: PHOTO, priceTl: 1250.5, stockCount: 0 },
    { name: 'Fiyatsız', photo: PHOTO },
    { name: 'Fotoğrafsız', priceTl: 10 },
  ])
  const feed = writeFeed(openFeed(shop))!
  expect([feed.match(/<item>/g)?.length, merchantFeedOf(shop.workspaceId).products]).toEqual([1, 1])
  expect(feed).toContain('<g:title>Çay &#38; &#60;kupa&#62; 2</g:title>')
  expect(feed).toContain('<g:price>1250.50 TRY</g:price>')
  expect(feed).toContain('out_of_stock')
  expect(feed).toMatch(new RegExp(`<g:link>[^<]+/@${slug}\\?[^<]+urun=${card!.id}<`))
  expect(writeFeed('guessed')).toBeUndefined()
})

test('the feed tells a discounted price, and when that of a single day ends', () => {
  vi.setSystemTime('2027-03-01T12:00:00+03:00')
  const shop = makeActor()
  const kettle = { name: 'Çaydanlık', photo: PHOTO, priceTl: 900 }
  // The lookbehind takes the text of price, sale_price and sale_price_effective_date alike, in the
  // order of the feed's fields: 900 less 20% gives 720, then the span of that one day.
  const salesOf = (card: Partial<CardInput>) => {
    saveCards(shop.workspaceId, [{ ...kettle, ...card }])
    return writeFeed(openFeed(shop))!.match(/(?<=<g:(?:sale_)?price\w*>)[^<]+/g)
  }
  expect(salesOf({ discountOn: { '2027-03-01': 20 } })).toEqual([
    '900.00 TRY',
    '720.00 TRY',
    '2027-03-01T00:00+0300/2027-03-02T00:00+0300',
  ])
  vi.setSystemTime('2027-03-02T12:00:00+03:00')
  expect(salesOf({})).toEqual(['900.00 TRY'])
  // A percentage without a day gives a sale price, 900 less 10%, but no span of dates.
  expect(salesOf({ discountPercent: 10 })).toEqual(['900.00 TRY', '810.00 TRY'])
  vi.useRealTimers()
})

test("the address opens the listed cards' pictures and no other", async () => {
  const shop = makeActor()
  const keep = () => keepFile(shop.workspaceId, 'variant', 'jpg', Uint8Array.of(0xff, 0xd8, 0xff))
  const [listed, unlisted] = saveCards(shop.workspaceId, [
    { name: 'Kupa', photo: (await keep()).ref, priceTl: 250 },
    { name: 'Fiyatsız', photo: (await keep()).ref },
  ])
  const find = (token: string, { id, photo } = listed!) => findFeedPhoto(token, id, photo.split('/').at(-1)!)
  expect(find(openFeed(shop))).toBeDefined()
  expect(find(openFeed(shop), unlisted)).toBeUndefined()
  expect(find(openFeed(makeActor()))).toBeUndefined()
})
