/*
 * Serves the products page at its path, and names the card list as its first read, on the server
 * only.
 */
import { createFileRoute } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { addressOf } from '#core/operations/first-read.ts'
import { listProductCards } from './products/operations.ts'
import type { ProductsView } from './products/product-card.ts'
import { ProductsPage } from './products/ProductsPage.tsx'

export const Route = createFileRoute('/urunler')({
  // Returns the search as it came and gives it the ProductsView type.
  validateSearch: (search: ProductsView) => search,
  component: ProductsPage,
  staticData: { firstRead: createIsomorphicFn().server(() => addressOf(listProductCards)) },
})
