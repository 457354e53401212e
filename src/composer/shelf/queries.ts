/*
 * Mutation that saves the approved shelf products and names `products` as the data it changes.
 */
import { mutationOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { saveShelfProducts } from './operations.ts'
import type { ShelfProduct } from './shelf-item.ts'

export const saveShelfMutation = () =>
  mutationOptions({
    mutationFn: (items: ShelfProduct[]) => saveShelfProducts({ data: { items } }),
    // A card that comes again is updated.
    retry: retryIfLost,
    meta: { changes: ['products'], refreshInBackground: true },
  })
