/*
 * Shows a deletion request's status at /data-deletion; without a code, beforeLoad redirects to the
 * English legal text.
 */
import { createFileRoute } from '@tanstack/react-router'
import { DataDeletionStatusPage } from './DataDeletionStatusPage.tsx'
import { requireDeletionCode } from './deletion-code.ts'

export const Route = createFileRoute('/data-deletion')({
  beforeLoad: () => requireDeletionCode('en'),
  component: DataDeletionStatusPage,
})
