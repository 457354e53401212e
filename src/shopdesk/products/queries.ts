import { queryOptions } from '@tanstack/react-query'
import { listProductCards } from './operations.ts'

declare module '#core/data/topics.ts' {
  interface Topics {
    products: true
  }
}

export const productCardsQuery = () =>
  queryOptions({
    queryKey: ['product-cards'],
    meta: { shows: ['products'] },
    queryFn: () => listProductCards(),
  })
