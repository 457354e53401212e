import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import { useRight } from '#core/session/use-right.ts'
import type { Post } from '#posts/post.ts'
import { postReviewQuery } from '#posts/review/queries.ts'

export function useReview(post: Post) {
  const review = useQuery(postReviewQuery(post.id)).data
  // The hosted server says it in the review only.
  const approval = post.approval === undefined ? review?.approval : post.approval

  // Once open they stay open, and with them a note that is being typed.
  const [areNotesOpen, setNotesOpen] = useState(false)
  if (!areNotesOpen && (approval === 'pending' || approval === 'changes')) setNotesOpen(true)

  return {
    approval,
    areNotesOpen,
    mayDecide: useRight('manage') === 'yes',
    mustWait: useRight('publish') === 'waits',
  }
}
