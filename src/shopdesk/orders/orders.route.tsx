import { createFileRoute } from '@tanstack/react-router'
import { OrdersPage } from './OrdersPage.tsx'

export const Route = createFileRoute('/siparisler')({ component: OrdersPage })
