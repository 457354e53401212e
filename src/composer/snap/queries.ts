import { mutationOptions } from '@tanstack/react-query'
import { approveSnapDraft } from './operations.ts'
import type { SnapApproval } from './snap-draft.ts'

export const approveSnapMutation = () =>
  mutationOptions({
    mutationFn: (data: SnapApproval) => approveSnapDraft({ data }),
    meta: { changes: ['products', 'posts'], refreshInBackground: true },
  })
