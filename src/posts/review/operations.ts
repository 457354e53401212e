/*
 * Server operations for the approval rule, the review of a post and the team's notes. A guard
 * supplies the actor, `checked` tests the input, and the service does the work.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { shopOwner, signedIn } from '#core/operations/guards.ts'
import { id, platforms, shown } from '#service/posts/inputs.ts'
import { addNote } from '#service/team/notes.ts'
import * as review from '#service/team/review.ts'
import { MAX_TEAM_NOTE_LENGTH } from './approval.ts'

/**
 * Open to members too, as the answer's `owner` tells the toggle whether to appear.
 */
export const getTeamApproval = signedIn().handler(({ context }) => review.readApprovalSetting(context.actor))

export const setTeamApproval = shopOwner({ method: 'POST' })
  .validator(checked(z.object({ on: z.boolean() })))
  .handler(({ context, data }) => review.switchApprovalRule(context.actor, data.on))

export const getPostReview = signedIn()
  .validator(checked(z.object({ postId: id })))
  .handler(({ context, data }) => review.readReview(context.actor, data.postId))

/**
 * `targets` may be left out, but an empty list is refused, so a decision cannot name zero
 * accounts.
 */
export const reviewPost = signedIn({ method: 'POST' })
  .validator(
    checked(
      z.object({
        postId: id,
        approve: z.boolean(),
        shown,
        targets: platforms.min(1).optional(),
      }),
    ),
  )
  .handler(({ context, data }) => review.reviewPost(context.actor, data))

/**
 * Trimming comes before the length checks: a body of three spaces fails as empty, and spaces at
 * the ends do not count towards the maximum.
 */
export const addTeamNote = signedIn({ method: 'POST' })
  .validator(
    checked(
      z.object({ id: id.optional(), postId: id, body: z.string().trim().min(1).max(MAX_TEAM_NOTE_LENGTH) }),
    ),
  )
  .handler(({ context, data }) => addNote(context.actor, data))
