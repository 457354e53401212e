/*
 * Saves the business details over a fresh read of the profile.
 */
import { mutationOptions } from '@tanstack/react-query'
import { getProfile, updateProfileSettings } from '#business/operations.ts'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { overFresh } from '#core/data/over-fresh.ts'
import { businessDetailsOf } from './business-details.ts'

/**
 * Adds three settings that the form does not show, so that a save sends them with their stored
 * values.
 */
async function readSent() {
  const { profile } = await getProfile()
  const { pinnedHashtags, n8nWebhookUrl, closeComments } = profile
  return { ...businessDetailsOf(profile), pinnedHashtags, n8nWebhookUrl, closeComments }
}

export const businessDetailsMutation = () =>
  mutationOptions({
    mutationFn: overFresh(readSent, (data) => updateProfileSettings({ data })),
    meta: { changes: ['business'] },
    retry: retryIfLost,
  })
