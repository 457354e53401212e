/*
 * Lets a signed-in user start the job that writes a batch plan. The input is checked against the
 * same limits that the form's fields use.
 */
import { z } from 'zod'
import { PRODUCT_NAME_MAX } from '#composer/create/generation-input.ts'
import { checked } from '#core/operations/checked.ts'
import { signedIn } from '#core/operations/guards.ts'
import { batchPlanJob } from '#service/words/batch-plan.ts'
import { BATCH_NOTES_MAX, BATCH_PRODUCTS_MAX } from './batch-plan.ts'

/**
 * The title is trimmed before its length is checked, so one made of spaces is refused. The job is
 * started for the signed-in actor from the context, not for anyone named in the input.
 */
export const startBatchPlanJob = signedIn({ method: 'POST' })
  .validator(
    checked(
      z.object({
        items: z
          .array(
            z.object({
              id: z.string().max(40),
              title: z.string().trim().min(1).max(PRODUCT_NAME_MAX),
              notes: z.string().max(BATCH_NOTES_MAX),
            }),
          )
          .min(1)
          .max(BATCH_PRODUCTS_MAX),
        businessName: z.string().max(200).optional(),
      }),
    ),
  )
  .handler(({ context, data }) => batchPlanJob.startFor(context.actor, data.items))
