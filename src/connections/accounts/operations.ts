/*
 * Server calls behind connecting an account by typed credentials and choosing a Facebook Page.
 * Each puts a guard in front of its service, and the two that take input check its shape before
 * the handler runs. The handlers act for `context.actor`, not for an account named in the input.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { shopOwner, signedIn } from '#core/operations/guards.ts'
import { connectDirect } from '#service/connections/direct-connect.ts'
import { dropPagePick, listPagePicks, pickPage } from '#service/connections/page-pick.ts'

/**
 * Empty text passes, which the fields of the platform that was not chosen rely on; 501 characters
 * do not.
 */
const typed = z.string().max(500)

export const connectPlatformDirect = shopOwner({ method: 'POST' })
  .validator(
    checked(
      z.object({
        platform: z.enum(['bluesky', 'telegram']),
        identifier: typed,
        appPassword: typed,
        service: typed,
        chat: typed,
        botToken: typed,
        instance: typed,
      }),
    ),
  )
  .handler(({ context, data }) => connectDirect(context.actor, data))

export const listFacebookPagePicks = signedIn().handler(({ context }) => listPagePicks(context.actor))

export const pickFacebookPage = shopOwner({ method: 'POST' })
  .validator(checked(z.object({ pageId: z.string().max(100) })))
  .handler(({ context, data }) => pickPage(context.actor, data.pageId))

export const cancelFacebookPagePick = signedIn({ method: 'POST' }).handler(({ context }) =>
  dropPagePick(context.actor),
)
