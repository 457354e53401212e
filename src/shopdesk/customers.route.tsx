import { createFileRoute } from '@tanstack/react-router'
import { CustomersPage } from './customers/CustomersPage.tsx'

export const Route = createFileRoute('/musteriler')({
  component: CustomersPage,
})
