import { createFileRoute } from '@tanstack/react-router'
import { NotBuiltYet } from '#core/ui/NotBuiltYet.tsx'
import { requireDeletionCode } from './deletion-code.ts'

export const Route = createFileRoute('/veri-silme')({
  validateSearch: (search: { code?: unknown }) => search,
  beforeLoad: ({ search }) => requireDeletionCode(search, 'tr'),
  component: NotBuiltYet,
})
