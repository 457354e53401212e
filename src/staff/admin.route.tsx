import { createFileRoute, redirect } from '@tanstack/react-router'
import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'

export const Route = createFileRoute('/admin')({
  validateSearch: (search: { bolum?: unknown }) => search,
  async beforeLoad({ search: { bolum } }) {
    const { adminHostUrl, isLegacyAdminSection } = await import('./admin-urls.ts')
    if (!isLegacyAdminSection(bolum))
      throw redirect({ href: adminHostUrl(bolum), statusCode: 302, replace: true })
  },
  component: NotBuiltYet,
})
