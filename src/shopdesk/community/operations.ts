/*
 * The community's calls to the server, each with a guard, a checked input and one service function
 * behind it. The handlers take the actor from the guard's context, not from the data sent, so the
 * input says only which desk, value or member is meant.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { shopOwner, signedIn } from '#core/operations/guards.ts'
import { readCommunity, setOptIn } from '#service/community/community.ts'
import { recordFollowClick } from '#service/community/follow-clicks.ts'

export const getCommunity = signedIn()
  .validator(checked(z.object({ desk: z.enum(['pelora', 'tarvik']) })))
  .handler(({ context, data }) => readCommunity(context.actor, data.desk))

/**
 * Being signed in is enough to read a community, but this one asks for the shop's owner.
 */
export const setCommunityOptIn = shopOwner({ method: 'POST' })
  .validator(checked(z.object({ optedIn: z.boolean(), desk: z.enum(['pelora', 'tarvik']) })))
  .handler(({ context, data }) => setOptIn(context.actor, data))

export const recordCommunityFollowClick = signedIn({ method: 'POST' })
  .validator(checked(z.object({ targetId: z.string().max(100) })))
  .handler(({ context, data }) => recordFollowClick(context.actor, data.targetId))
