/*
 * Server operations through which a signed-in user lists, saves and deletes hashtag sets, records
 * which set a post used and reads the figures per set. The handlers take the workspace or the
 * actor from the guarded context, so the input carries only ids and form values. Checked input
 * goes straight on to the service modules, which do the work.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import * as sets from '#service/business/hashtag-sets.ts'
import { setFirstComment } from '#service/business/shop-profile.ts'
import { id } from '#service/posts/inputs.ts'
import { MAX_SET_NAME, MAX_SET_TAGS } from './hashtag-set.ts'

/**
 * Trimming runs before the length checks: a name of blanks becomes empty and fails `min(1)`, while
 * 40 characters with blanks around them pass. Tags have no minimum, so an empty list of tags is
 * accepted.
 */
const newSet = z.object({
  name: z.string().trim().min(1).max(MAX_SET_NAME),
  tags: z.string().trim().max(MAX_SET_TAGS),
  locale: z.enum(['tr', 'en']),
})

export const listHashtagSets = signedIn().handler(({ context }) =>
  sets.listHashtagSets(context.actor.workspaceId),
)

export const saveHashtagSet = signedIn({ method: 'POST' })
  .validator(checked(newSet))
  .handler(({ context, data }) => sets.saveHashtagSet(context.actor, data))

export const deleteHashtagSet = signedIn({ method: 'POST' })
  .validator(checked(z.object({ id })))
  .handler(({ context, data }) => sets.deleteHashtagSet(context.actor.workspaceId, data.id))

export const recordHashtagSetUse = signedIn({ method: 'POST' })
  .validator(checked(z.object({ postId: id, setId: id })))
  .handler(({ context, data }) => sets.recordHashtagSetUse(context.actor.workspaceId, data))

export const getHashtagSetStats = signedIn().handler(({ context }) =>
  sets.hashtagSetStats(context.actor.workspaceId),
)

/**
 * The switch belongs to the shop profile, not to a set, which is why it calls another service than
 * its neighbours.
 */
export const setFirstCommentHashtags = signedIn({ method: 'POST' })
  .validator(checked(z.object({ on: z.boolean() })))
  .handler(({ context, data }) => setFirstComment(context.actor.workspaceId, data.on))
