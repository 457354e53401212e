import { createFileRoute } from '@tanstack/react-router'
import type { ProductsView } from './products/product-card.ts'
import { ProductsPage } from './products/ProductsPage.tsx'

export const Route = createFileRoute('/urunler')({
  validateSearch: (search: ProductsView) => search,
  component: ProductsPage,
})
