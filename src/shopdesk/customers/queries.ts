/*
 * Keeps each customer search in the query cache under its own text.
 */
import { queryOptions } from '@tanstack/react-query'
import { longAnswer } from '#core/operations/answers.ts'
import type { Customer } from './customer.ts'
import { listCustomers } from './operations.ts'

export const customersQuery = (q: string) =>
  queryOptions({
    queryKey: ['customers', q],
    meta: { shows: ['inbox', 'connections', 'posts'] },
    // The answer's type is written out by hand, so it must keep step with what listCustomers puts
    // into its JSON.
    queryFn: () => longAnswer<{ customers: Customer[] }>(listCustomers({ data: { q } })),
    // People write while the shopkeeper is elsewhere.
    refetchOnWindowFocus: true,
  })
