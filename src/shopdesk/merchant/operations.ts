/*
 * Server operations for the merchant feed. Both take the workspace or actor from the request's
 * context, so the caller cannot name another one; reading needs a sign-in, while saving goes
 * through shopOwner.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { shopOwner, signedIn } from '#core/operations/guards.ts'
import { merchantFeedOf, storeMerchantId } from '#service/merchant/merchant.ts'
import { MAX_MERCHANT_ID_LENGTH } from './merchant-feed.ts'

export const getMerchantFeed = signedIn().handler(({ context }) => merchantFeedOf(context.actor.workspaceId))

export const saveMerchantId = shopOwner({ method: 'POST' })
  .validator(checked(z.object({ merchantId: z.string().max(MAX_MERCHANT_ID_LENGTH) })))
  .handler(({ context, data }) => storeMerchantId(context.actor, data.merchantId))
