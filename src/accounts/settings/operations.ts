/*
 * Server operations for the share credit, Sonvel's connections and the shared business profile.
 * Reading asks for a signed-in user, saving the credit for the shop owner. The workspace is taken
 * from the actor in the context, not from what the caller sends.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { shopOwner, signedIn } from '#core/operations/guards.ts'
import * as credit from '#service/business/share-credit.ts'
import * as sisters from '#service/family/sister-products.ts'

export const getShareCredit = signedIn().handler(({ context }) =>
  credit.readShareCredit(context.actor.workspaceId),
)

/**
 * Both boxes must be sent as booleans; a save with just one fails the schema.
 */
export const saveShareCredit = shopOwner({ method: 'POST' })
  .validator(checked(z.object({ enabled: z.boolean(), instagram: z.boolean() })))
  .handler(({ context, data }) => credit.saveShareCredit(context.actor, data))

export const listAdsConnections = signedIn().handler(({ context }) =>
  sisters.listAdsConnections(context.actor.workspaceId),
)

export const getSharedBusinessProfile = signedIn().handler(() => sisters.readSharedProfile())
