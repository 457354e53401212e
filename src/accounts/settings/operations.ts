import { createServerFn } from '@tanstack/react-start'
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { shopOwner, signedIn } from '#core/operations/guards.ts'
import * as credit from '#service/business/share-credit.ts'
import * as sisters from '#service/family/sister-products.ts'

export const getShareCredit = createServerFn({ method: 'GET' })
  .middleware([signedIn])
  .handler(({ context }) => credit.readShareCredit(context.actor.workspaceId))

export const saveShareCredit = createServerFn({ method: 'POST' })
  .middleware([shopOwner])
  .validator(checked(z.object({ enabled: z.boolean(), instagram: z.boolean() })))
  .handler(({ context, data }) => credit.saveShareCredit(context.actor, data))

export const listAdsConnections = createServerFn({ method: 'GET' })
  .middleware([signedIn])
  .handler(({ context }) => sisters.listAdsConnections(context.actor.workspaceId))

export const getSharedBusinessProfile = createServerFn({ method: 'GET' })
  .middleware([signedIn])
  .handler(() => sisters.readSharedProfile())
