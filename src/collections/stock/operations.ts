/*
 * Operations for stock photos, built on `signedIn()`: one gives the access details for an
 * occasion, the other searches. Their validators cap the text lengths before a handler runs.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { findStockPhotos, stockAccessFor } from '#service/stock/stock.ts'
import { STOCK_OCCASION_MAX, STOCK_QUERY_MAX, type StockSearchResult } from './stock-photo.ts'

const occasion = z.string().max(STOCK_OCCASION_MAX).optional()

/**
 * The whole input may be left out, hence `data?.` in the handler.
 */
export const stockPhotosForOccasion = signedIn()
  .validator(checked(z.object({ occasion }).optional()))
  .handler(({ data }) => stockAccessFor(data?.occasion))

export const searchStockPhotos = signedIn()
  .validator(checked(z.object({ query: z.string().max(STOCK_QUERY_MAX), occasion })))
  .handler(({ data }): StockSearchResult => ({ status: 'ok', photos: findStockPhotos(data.query) }))
