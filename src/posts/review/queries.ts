/*
 * Query and mutation options for the approval rule, the review of a post and the team's notes.
 * `shows` and `changes` name the topics that link a mutation to the queries it affects.
 */
import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import type { ReviewDecision } from './approval.ts'
import { addTeamNote, getPostReview, getTeamApproval, reviewPost, setTeamApproval } from './operations.ts'

/**
 * Merges two topics into the shared `Topics` interface.
 */
declare module '#core/data/topics.ts' {
  interface Topics {
    approvalRule: true
    teamNotes: true
  }
}

export const teamApprovalQuery = () =>
  queryOptions({
    queryKey: ['team-approval'],
    meta: { shows: ['approvalRule'] },
    queryFn: () => getTeamApproval(),
  })

/**
 * Mutations with the same scope id run one after another. Two quick flips, on and then off, are
 * therefore sent in that order and cannot overtake each other.
 */
export const teamApprovalMutation = () =>
  mutationOptions({
    mutationFn: (on: boolean) => setTeamApproval({ data: { on } }),
    meta: { changes: ['approvalRule'] },
    scope: { id: 'team-approval' },
    retry: retryIfLost,
  })

export const postReviewQuery = (postId: string) =>
  queryOptions({
    queryKey: ['post-review', postId],
    meta: { shows: ['posts', 'teamNotes'] },
    queryFn: () => getPostReview({ data: { postId } }),
  })

export const reviewPostMutation = () =>
  mutationOptions({
    mutationFn: (data: ReviewDecision) => reviewPost({ data }),
    mutationKey: ['review-post'],
    // Customers see its product from now on.
    meta: { changes: ['posts', 'products'] },
  })

/**
 * A retry repeats the same variables, so the note goes out again under the same id.
 */
export const teamNoteMutation = (postId: string) =>
  mutationOptions({
    mutationFn: (note: { id: string; body: string }) => addTeamNote({ data: { ...note, postId } }),
    meta: { changes: ['teamNotes'] },
    retry: retryIfLost,
  })
