import { createFileRoute } from '@tanstack/react-router'
import { ConfirmLoginPage } from './ConfirmLoginPage.tsx'

export const Route = createFileRoute('/auth/onayla')({
  validateSearch: (search: { c?: unknown }) => search,
  head: () => ({ meta: [{ title: 'Girişi onayla | Dovrel Works' }, { name: 'robots', content: 'noindex' }] }),
  component: ConfirmLoginPage,
})
