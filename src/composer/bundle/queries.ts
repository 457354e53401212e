/*
 * Wraps the start of the bundle job in a mutation that runJob carries through to a BundleOffer.
 */
import { mutationOptions } from '@tanstack/react-query'
import { runJob } from '#core/data/run-job.ts'
import type { BundleOffer } from './bundle-offer.ts'
import { startBundleOfferJob } from './operations.ts'

export const bundleOfferMutation = () =>
  mutationOptions({
    // The input type is taken from the operation, so it follows the validator.
    mutationFn: (data: Parameters<typeof startBundleOfferJob>[0]['data']) =>
      runJob<BundleOffer>(() => startBundleOfferJob({ data })),
  })
