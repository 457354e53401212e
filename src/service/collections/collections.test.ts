/*
 * Runs the collections against real shops and posts from the test kit, with a clock that moves
 * only when a test moves it. The tests cover Turkish name comparison, the choice of the cover,
 * what deletion takes along, and the border between two shops. Since several calls answer ok even
 * when they change nothing, the tests read the lists afterwards as well.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { NewItem } from '#collections/collection.ts'
import { proxyAddress } from '#collections/stock/stock-photo.ts'
import { deletePost } from '#service/posts/delete-post.ts'
import { findPost } from '#service/posts/posts.ts'
import { findStockPhotos } from '#service/stock/stock.ts'
import { makeShopWithPost } from '#tests/kit/make-shop.ts'
import {
  addToCollection,
  createCollection,
  deleteCollection,
  listCollections,
  listItems,
  removeItem,
  thumbsOf,
} from './collections.ts'

// Only Date is faked. Real timers keep running, so the awaited setup cannot hang on a stopped one.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'] }))
afterEach(() => vi.useRealTimers())

const { large, thumb } = findStockPhotos('honey')[0]!
/**
 * The stock item used throughout, built from a real search result so that its addresses pass the
 * checks on stock photos.
 */
const HONEY = { kind: 'stock', ref: large, thumb } as const

/**
 * Makes a shop with one post and one collection. The returned add puts an item into that
 * collection unless told otherwise, and hands back only the ok flag.
 */
async function shopWithCollection(...changes: Parameters<typeof makeShopWithPost>) {
  const { shop, post } = await makeShopWithPost(...changes)
  const { workspaceId } = shop
  createCollection(workspaceId, { name: 'Kış', locale: 'tr' })
  const collectionId = listCollections(workspaceId)[0]!.id
  function add(item: NewItem, to = collectionId) {
    // Items are sorted by addedAt, so each needs a time of its own for "newest" to mean anything.
    vi.advanceTimersByTime(1000)
    return addToCollection(workspaceId, { ...item, collectionId: to }).ok
  }
  return { shop, post, workspaceId, collectionId, add }
}

test('a name is taken once, whatever its capitals', async () => {
  const { workspaceId } = await shopWithCollection()
  vi.advanceTimersByTime(1000)
  // In Turkish "KIŞ" becomes "kış" in small letters, the same as the existing "Kış", whereas "KİŞ"
  // on the next line becomes "kiş" and is a different name.
  expect(createCollection(workspaceId, { name: 'KIŞ', locale: 'tr' })).toMatchObject({ ok: false })
  expect(createCollection(workspaceId, { name: 'KİŞ', locale: 'tr' })).toMatchObject({ ok: true })
  expect(listCollections(workspaceId).map(({ name }) => name)).toEqual(['KİŞ', 'Kış'])
})

test('an item is held once, and the newest with a picture is the cover', async () => {
  const { workspaceId, post, add } = await shopWithCollection({ processedImage: '' })
  // Four additions succeed but leave three items, as the second HONEY is already held. The newest
  // is the post, which has no picture here, so the cover falls to the stock photo before it; that
  // one has an empty thumb and is shown through its proxy address.
  expect([
    add(HONEY),
    add({ kind: 'stock', ref: 'pixabay:7', thumb: '' }),
    add(HONEY),
    add({ kind: 'post', ref: post.id }),
  ]).not.toContain(false)
  expect(listCollections(workspaceId)).toMatchObject([{ count: 3, thumb: proxyAddress('pixabay:7') }])
})

test('a deleted post leaves its collections; a deleted collection leaves its posts', async () => {
  const one = await shopWithCollection()
  one.add({ kind: 'post', ref: one.post.id })
  await deletePost(one.shop, one.post.id)
  expect(listCollections(one.workspaceId)).toMatchObject([{ count: 0, thumb: '' }])

  const { workspaceId, collectionId, post, add } = await shopWithCollection()
  add({ kind: 'post', ref: post.id })
  deleteCollection(workspaceId, collectionId)
  expect([listCollections(workspaceId), listItems(workspaceId, collectionId)]).toEqual([[], []])
  expect(findPost(workspaceId, post.id)).toBeDefined()
})

test('nothing foreign gets in, and another shop can neither read nor change it', async () => {
  const [own, other] = [await shopWithCollection(), await shopWithCollection()]
  // A foreign host, the proxy wrapped around an address that is not a stock photo, and a good
  // thumb with a foreign host put in front. The last shows that the whole address must match, not
  // just its parameter.
  const thumbs = ['https://evil.example/a.jpg', proxyAddress('http://127.0.0.1/'), `//evil.example${thumb}`]
  expect([
    own.add({ kind: 'post', ref: other.post.id }),
    own.add({ kind: 'stock', ref: 'https://evil.example/a.jpg' }),
    ...thumbs.map((address) => own.add({ ...HONEY, thumb: address })),
    own.add(HONEY, other.collectionId),
  ]).not.toContain(true)

  own.add(HONEY)
  // The other shop uses the real ids, so only the workspace stands between it and the item. The
  // count at the end shows that both calls changed nothing.
  removeItem(other.workspaceId, listItems(own.workspaceId, own.collectionId)[0]!.id)
  deleteCollection(other.workspaceId, own.collectionId)
  expect(listItems(other.workspaceId, own.collectionId)).toEqual([])
  expect(thumbsOf(other.workspaceId, [own.post.id])).toEqual({})
  expect(listCollections(own.workspaceId)).toMatchObject([{ count: 1 }])
})
