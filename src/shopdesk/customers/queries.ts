import { queryOptions } from '@tanstack/react-query'
import { listCustomers } from './operations.ts'

export const customersQuery = (q: string) =>
  queryOptions({
    queryKey: ['customers', q],
    meta: { shows: ['inbox', 'connections', 'posts'] },
    queryFn: () => listCustomers({ data: { q } }),
    // People write while the shopkeeper is elsewhere.
    refetchOnWindowFocus: true,
  })
