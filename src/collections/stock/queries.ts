/*
 * Query and mutation options that tie the stock operations to the cache. Access details stay fresh
 * for five minutes and search results for ten.
 */
import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { fetchStockImage } from './fetch-stock-image.ts'
import { searchStockPhotos, stockPhotosForOccasion } from './operations.ts'
import type { StockPhoto } from './stock-photo.ts'

export const stockAccessQuery = (occasion?: string) =>
  queryOptions({
    queryKey: ['stock-access', occasion ?? ''],
    meta: { shows: [] },
    queryFn: () => stockPhotosForOccasion({ data: { occasion } }),
    staleTime: 5 * 60_000,
  })

/**
 * The occasion is part of the key, so "coffee" with and without one are two entries.
 */
export const stockSearchQuery = (query: string, occasion?: string) =>
  queryOptions({
    queryKey: ['stock', query, occasion ?? ''],
    meta: { shows: [] },
    // Returns the bare photo array, so callers never see the status.
    async queryFn() {
      const { status, photos } = await searchStockPhotos({ data: { query, occasion } })
      // Thrown, so that the provider's failure is not kept for as long as a result is.
      if (status === 'error') throw new Error()
      return photos
    },
    staleTime: 10 * 60_000,
  })

export const downloadPhotoMutation = () =>
  mutationOptions({
    mutationFn: (photo: StockPhoto) => fetchStockImage(photo.large),
  })
