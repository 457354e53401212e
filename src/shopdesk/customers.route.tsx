import { createFileRoute } from '@tanstack/react-router'
import { CustomersPage } from './customers/CustomersPage.tsx'

export const Route = createFileRoute('/musteriler')({
  head: () => ({ meta: [{ title: 'Müşteriler · Pelora' }, { name: 'robots', content: 'noindex' }] }),
  component: CustomersPage,
})
