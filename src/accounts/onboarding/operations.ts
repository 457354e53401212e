/*
 * Declares the two server calls of the onboarding: one counts that it was opened, the other checks
 * the answers and stores them for the shop's owner. The schema takes its choices from the same
 * tables that define the answer types, so a new key there is accepted here too.
 */
import { z } from 'zod'
import { checked } from '#core/operations/checked.ts'
import { open, shopOwner } from '#core/operations/guards.ts'
import { MAX_NAME_LENGTH } from '#core/session/account.ts'
import { countOnboardingOpened, saveOnboarding } from '#service/business/onboarding.ts'
import {
  keysOf,
  MAX_CITY_LENGTH,
  MAX_FEED_URL_LENGTH,
  ONBOARDING_CATEGORIES,
  ONBOARDING_STORE_TYPES,
  ONBOARDING_TONES,
} from './onboarding.ts'

export const recordOnboardingOpened = open({ method: 'POST' }).handler(() => countOnboardingOpened())

/**
 * The name is trimmed before its length is checked, so one of blanks fails on min(1). The choices
 * may be missing, but city and xmlFeedUrl must be strings, if only empty ones. Who is saving comes
 * from the context, not from the data.
 */
export const saveOnboardingProfile = shopOwner({ method: 'POST' })
  .validator(
    checked(
      z.object({
        category: z.enum(keysOf(ONBOARDING_CATEGORIES)).optional(),
        tone: z.enum(keysOf(ONBOARDING_TONES)).optional(),
        businessName: z.string().trim().min(1).max(MAX_NAME_LENGTH),
        city: z.string().max(MAX_CITY_LENGTH),
        storeType: z.enum(keysOf(ONBOARDING_STORE_TYPES)).optional(),
        xmlFeedUrl: z.string().max(MAX_FEED_URL_LENGTH),
      }),
    ),
  )
  .handler(({ context, data }) => saveOnboarding(context.actor, data))
