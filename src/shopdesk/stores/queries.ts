/*
 * Wraps the store operations as query and mutation options, so that components share keys, topics
 * and retry rules. A query names under `shows` the topics it displays, and a mutation names under
 * `changes` those it affects. Mutations retry through retryIfLost, except the product write, which
 * must not repeat by itself. That one also does the most work: it fetches the product, prepares
 * its picture and goes through the stores one by one.
 */
import { keepPreviousData, mutationOptions, queryOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { resultOf } from '#core/operations/answers.ts'
import { fetchBlob, readBlobAsDataUrl } from '#media/data-url.ts'
import * as operations from './operations.ts'
import type { FeedSource, ProductToWrite, StockPrice, StoreCredentials } from './store.ts'

/**
 * Adds 'stores' to the shared topics by declaration merging; the other topics used below are not
 * declared here.
 */
declare module '#core/data/topics.ts' {
  interface Topics {
    stores: true
  }
}

export const storesQuery = () =>
  queryOptions({
    queryKey: ['commerce-stores'],
    meta: { shows: ['stores', 'products'] },
    queryFn: () => operations.listCommerceStores(),
  })

/**
 * The search text is part of the key, so each search is cached separately. The previous cards stay
 * in place while a new search loads, which spares the list from going blank between keystrokes.
 */
export const deskCardsQuery = (q = '') =>
  queryOptions({
    queryKey: ['pelora-products-tarvik', q],
    meta: { shows: ['products'] },
    queryFn: async () => (await resultOf(operations.listDeskProductCards({ data: { q } }))).cards,
    placeholderData: keepPreviousData,
  })

export const connectStoreMutation = () =>
  mutationOptions({
    mutationFn: (data: StoreCredentials) => resultOf(operations.connectCommerceStore({ data })),
    meta: { changes: ['stores'] },
    retry: retryIfLost,
  })

/**
 * Names products as well as stores, unlike connecting, which names stores alone.
 */
export const removeStoreMutation = () =>
  mutationOptions({
    mutationFn: (id: string) => operations.removeCommerceStore({ data: id }),
    meta: { changes: ['stores', 'products'] },
    retry: retryIfLost,
  })

export const importStoreMutation = () =>
  mutationOptions({
    mutationFn: (id: string) => resultOf(operations.importStoreProducts({ data: id })),
    meta: { changes: ['products'] },
    retry: retryIfLost,
  })

export const importFeedMutation = () =>
  mutationOptions({
    mutationFn: (data: FeedSource) => resultOf(operations.importProductFeed({ data })),
    meta: { changes: ['products', 'automation'] },
    retry: retryIfLost,
  })

/** A picture that exists in this page alone travels inside the call. */
async function sendable(imageUrl: string | undefined): Promise<string | undefined> {
  // A blob: address means nothing outside this browser, so its content is read into a data URL.
  // Other addresses, and undefined, pass through as they are.
  return imageUrl?.startsWith('blob:') ? readBlobAsDataUrl(await fetchBlob(imageUrl)) : imageUrl
}

export type LatestProduct = () => Promise<ProductToWrite | undefined>

/**
 * One store after the other, in the order given. A store that fails does not end the run. None is written again unasked
 * when its answer is lost: a server that does not know the product for the same one would put it on sale twice.
 */
export const writeProductMutation = () =>
  mutationOptions({
    async mutationFn({ connectionIds, latest }: { connectionIds: string[]; latest: LatestProduct }) {
      const written: string[] = []
      const failures: unknown[] = []
      // Asked once, before the first store, so every store in the run gets the same state of the
      // product.
      const product = await latest()
      if (!product) return { written, failures }
      // Read once for all stores. If the picture cannot be read, the whole run rejects here,
      // before anything has been written.
      const imageUrl = await sendable(product.imageUrl)
      for (const connectionId of connectionIds) {
        // The second handler turns a rejection into an entry in failures, so the loop goes on: for
        // a, b, c with b failing, written is a, c and failures holds one error. That error does
        // not say which store it came from.
        await resultOf(operations.writeProductToStore({ data: { ...product, imageUrl, connectionId } })).then(
          ({ ok }) => ok && written.push(connectionId),
          (failure: unknown) => failures.push(failure),
        )
      }
      return { written, failures }
    },
  })

export const stockPriceMutation = () =>
  mutationOptions({
    mutationFn: (data: StockPrice) => resultOf(operations.sendStockPrice({ data })),
    meta: { changes: ['products'] },
    retry: retryIfLost,
  })

export const storeUrlMutation = () =>
  mutationOptions({
    mutationFn: (data: { cardId: string; storeUrl: string }) =>
      resultOf(operations.saveCardStoreUrl({ data })),
    meta: { changes: ['products'] },
    retry: retryIfLost,
  })
