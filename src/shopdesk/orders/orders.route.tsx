/*
 * Serves the orders page at its path. The address for the first read is worked out on the server
 * only; in the browser the function gives undefined.
 */
import { createFileRoute } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { addressOf } from '#core/operations/first-read.ts'
import { listShopOrders } from './operations.ts'
import { OrdersPage } from './OrdersPage.tsx'

export const Route = createFileRoute('/siparisler')({
  component: OrdersPage,
  staticData: { firstRead: createIsomorphicFn().server(() => addressOf(listShopOrders)) },
})
