/*
 * Wraps the approval as a mutation that repeats itself when the answer is lost and names products
 * and posts as changed.
 */
import { mutationOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { markCardSaved } from '#posts/card-saved.ts'
import { approveSnapDraft } from './operations.ts'
import type { SnapApproval } from './snap-draft.ts'

export const approveSnapMutation = () =>
  mutationOptions({
    mutationFn: (data: SnapApproval) => approveSnapDraft({ data }),
    // Needs both a saved product and a draft with a post id; one alone marks nothing.
    onSuccess({ tarvik, pelora }) {
      if (tarvik?.state === 'saved' && pelora?.state === 'draft' && pelora.postId)
        markCardSaved(pelora.postId)
    },
    // The same photo and name again update the card and the draft.
    retry: retryIfLost,
    meta: { changes: ['products', 'posts'], refreshInBackground: true },
  })
