/*
 * Holds the zod schemas for requests about a post's figures, boosts, reports and comments; those
 * that concern a stored post grow out of ofPost, and those about a single comment out of comment.
 */
import { z } from 'zod'
import { COMMENT_REPLY_MAX } from '#posts/comments/comments.ts'
import { id, text } from '#service/posts/inputs.ts'

/**
 * An unknown figure has to be left out, as null does not pass.
 */
const figure = z.number().nonnegative().optional()

export const ofPost = z.object({ postId: id })

export const boostQuestion = z.object({
  reach: figure,
  likes: figure,
  comments: figure,
  saves: figure,
  shares: figure,
  baseline: figure,
})

/**
 * The literal makes a request without the confirmation fail to parse, so code behind it never sees
 * false.
 */
export const boostCampaign = ofPost.extend({
  budget: z.number().positive(),
  confirmedByModal: z.literal(true),
})

export const month = z.object({ current: z.boolean() })

export const reportMail = z.object({ on: z.boolean() })

export const commentsPage = ofPost.extend({ after: text(400).optional() })

export const comment = ofPost.extend({ commentId: text(200).min(1) })

export const commentReply = comment.extend({
  message: text(COMMENT_REPLY_MAX),
  lastAnswerAt: z.string().max(100).optional(),
  idempotencyKey: z.string().max(300).optional(),
})

export const commentHidden = comment.extend({ hide: z.boolean() })

export const commentsEnabled = ofPost.extend({ enabled: z.boolean() })
