import { mutationOptions } from '@tanstack/react-query'
import { resendIfLost } from '#core/data/lost-answer.ts'
import { pollJobResult } from '#core/operations/poll-job.ts'
import type { BundleOffer } from './bundle-offer.ts'
import { startBundleOfferJob } from './operations.ts'

export const bundleOfferMutation = () =>
  mutationOptions({
    async mutationFn(data: Parameters<typeof startBundleOfferJob>[0]['data']) {
      const { jobId } = await resendIfLost(() => startBundleOfferJob({ data }))
      return pollJobResult<BundleOffer>(jobId, { intervalMs: 800, maxAttempts: 35 })
    },
  })
