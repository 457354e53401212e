/*
 * Shows a deletion request's status at /veri-silme; without a code, beforeLoad redirects to the
 * Turkish legal text.
 */
import { createFileRoute } from '@tanstack/react-router'
import { DataDeletionStatusPage } from './DataDeletionStatusPage.tsx'
import { requireDeletionCode } from './deletion-code.ts'

export const Route = createFileRoute('/veri-silme')({
  beforeLoad: () => requireDeletionCode('tr'),
  component: DataDeletionStatusPage,
})
