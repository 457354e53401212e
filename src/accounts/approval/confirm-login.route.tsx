/*
 * Binds `/auth/onayla` to its page; `c` passes unchecked, and `approvalCode` makes it a string
 * there.
 */
import { createFileRoute } from '@tanstack/react-router'
import { ConfirmLoginPage } from './ConfirmLoginPage.tsx'

export const Route = createFileRoute('/auth/onayla')({
  validateSearch: (search: { c?: unknown }) => search,
  component: ConfirmLoginPage,
})
