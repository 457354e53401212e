/*
 * Serves the customer page at /musteriler; its first read uses an empty search, the same value
 * with which the page's own search starts.
 */
import { createFileRoute } from '@tanstack/react-router'
import { createIsomorphicFn } from '@tanstack/react-start'
import { addressOf } from '#core/operations/first-read.ts'
import { CustomersPage } from './customers/CustomersPage.tsx'
import { listCustomers } from './customers/operations.ts'

export const Route = createFileRoute('/musteriler')({
  component: CustomersPage,
  staticData: { firstRead: createIsomorphicFn().server(() => addressOf(listCustomers, { q: '' })) },
})
