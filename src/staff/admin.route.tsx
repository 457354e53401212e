/*
 * Declares the /admin route, which sends sections that live elsewhere away before anything is
 * drawn.
 */
import { createFileRoute, redirect } from '@tanstack/react-router'
import { AdminConsolePage } from './AdminConsolePage.tsx'

export const Route = createFileRoute('/admin')({
  // A value that is no string is dropped, so it is handled like a missing one.
  validateSearch: ({ bolum }: { bolum?: unknown }): { bolum?: string } =>
    typeof bolum === 'string' ? { bolum } : {},
  async beforeLoad({ search: { bolum } }) {
    // Imported on demand, when the route is entered.
    const section = (await import('./admin-urls.ts')).resolveAdminSection(bolum)
    // A missing section has no page here either and goes to the admin host.
    if ('redirect' in section) throw redirect({ href: section.redirect, statusCode: 302, replace: true })
  },
  component: AdminConsolePage,
})
