import { createFileRoute, redirect } from '@tanstack/react-router'
import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'
import { adminHostUrl, isLegacyAdminSection } from './admin-urls.ts'

export const Route = createFileRoute('/admin')({
  validateSearch: (search: { bolum?: unknown }) => search,
  beforeLoad({ search: { bolum } }) {
    if (!isLegacyAdminSection(bolum))
      throw redirect({ href: adminHostUrl(bolum), statusCode: 302, replace: true })
  },
  component: NotBuiltYet,
})
