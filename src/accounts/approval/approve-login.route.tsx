/*
 * Binds `/auth/approve-login` to its page; the search passes unchecked, and `approvalCode` sorts
 * out the token there.
 */
import { createFileRoute } from '@tanstack/react-router'
import { ApproveLoginPage } from './ApproveLoginPage.tsx'

export const Route = createFileRoute('/auth/approve-login')({
  validateSearch: (search: { token?: unknown }) => search,
  component: ApproveLoginPage,
})
