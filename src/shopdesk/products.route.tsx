import { createFileRoute } from '@tanstack/react-router'
import { ProductsPage } from './products/ProductsPage.tsx'

export const Route = createFileRoute('/urunler')({ component: ProductsPage })
