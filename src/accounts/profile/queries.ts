import { mutationOptions } from '@tanstack/react-query'
import { getProfile, updateProfileSettings } from '#business/operations.ts'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { type BusinessDetails, businessDetailsOf } from './business-details.ts'

/** The call carries more than was typed. The rest is read just before, so that no old value comes back. */
export const businessDetailsMutation = () =>
  mutationOptions({
    async mutationFn(typed: Partial<BusinessDetails>) {
      const { profile } = await getProfile()
      const { pinnedHashtags, n8nWebhookUrl, closeComments } = profile
      return updateProfileSettings({
        data: { ...businessDetailsOf(profile), ...typed, pinnedHashtags, n8nWebhookUrl, closeComments },
      })
    },
    meta: { changes: ['business'] },
    retry: retryIfLost,
  })
