/*
 * Connects the app's comment calls to the comments service. Each operation has the same three
 * steps: signedIn wraps it, the validator checks the input, and the handler passes on the actor
 * and the data. The actor comes from the context and not from the data, so a caller cannot name
 * another one.
 */
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import * as input from '#service/figures/inputs.ts'
import * as comments from '#service/figures/instagram-comments.ts'

export const listInstagramComments = signedIn({ method: 'POST' })
  .validator(checked(input.commentsPage))
  .handler(({ context, data }) => comments.listInstagramComments(context.actor, data))

export const replyToInstagramComment = signedIn({ method: 'POST' })
  .validator(checked(input.commentReply))
  .handler(({ context, data }) => comments.replyToComment(context.actor, data))

/**
 * Serves both directions: `hide: true` hides the comment, `hide: false` shows it again.
 */
export const setInstagramCommentHidden = signedIn({ method: 'POST' })
  .validator(checked(input.commentHidden))
  .handler(({ context, data }) => comments.setCommentHidden(context.actor, data))

export const deleteInstagramComment = signedIn({ method: 'POST' })
  .validator(checked(input.comment))
  .handler(({ context, data }) => comments.deleteComment(context.actor, data))

export const setInstagramCommentsEnabled = signedIn({ method: 'POST' })
  .validator(checked(input.commentsEnabled))
  .handler(({ context, data }) => comments.setCommentsEnabled(context.actor, data))
