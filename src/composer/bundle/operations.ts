/*
 * Checks a bundle request on the server and starts the writing job in the name of the signed-in
 * user.
 */
import { z } from 'zod'
import { PRODUCT_NAME_MAX } from '#composer/create/generation-input.ts'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { bundleJob } from '#service/words/bundle.ts'
import { ADD_ONS_MAX, BUNDLE_DISCOUNTS } from './bundle-offer.ts'

/**
 * Trimming comes before the length check, so a main product of spaces is refused. Add-ons may be
 * blank or absent here.
 */
export const startBundleOfferJob = signedIn({ method: 'POST' })
  .validator(
    checked(
      z.object({
        mainProduct: z.string().trim().min(1).max(PRODUCT_NAME_MAX),
        suggestedItems: z.array(z.string().max(PRODUCT_NAME_MAX)).max(ADD_ONS_MAX),
        discountPercent: z.literal(BUNDLE_DISCOUNTS),
        businessName: z.string().max(200).optional(),
      }),
    ),
  )
  .handler(({ context, data }) => bundleJob.startFor(context.actor, data))
