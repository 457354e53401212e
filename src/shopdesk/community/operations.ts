import { createServerFn } from '@tanstack/react-start'
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { shopOwner, signedIn } from '#core/operations/guards.ts'
import { readCommunity, setOptIn } from '#service/community/community.ts'
import { recordFollowClick } from '#service/community/follow-clicks.ts'

export const getCommunity = createServerFn({ method: 'GET' })
  .middleware([signedIn])
  .validator(checked(z.object({ desk: z.enum(['pelora', 'tarvik']) })))
  .handler(({ context, data }) => readCommunity(context.actor, data.desk))

export const setCommunityOptIn = createServerFn({ method: 'POST' })
  .middleware([shopOwner])
  .validator(checked(z.object({ optedIn: z.boolean(), desk: z.enum(['pelora', 'tarvik']) })))
  .handler(({ context, data }) => setOptIn(context.actor, data))

export const recordCommunityFollowClick = createServerFn({ method: 'POST' })
  .middleware([signedIn])
  .validator(checked(z.object({ targetId: z.string().max(100) })))
  .handler(({ context, data }) => recordFollowClick(context.actor, data.targetId))
