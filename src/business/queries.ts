/*
 * React Query descriptions for the business profile, brands, growth access and writing templates,
 * and the mutation that saves the profile settings. Topics in `meta` link what a query shows with
 * what a mutation changes.
 */
import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import type { ProfileSettingsUpdate } from './business-profile.ts'
import {
  getGrowthAccess,
  getProfile,
  listActivePromptSchemas,
  listBrandProfiles,
  updateProfileSettings,
} from './operations.ts'

/**
 * Only `brands` is added here; the other topics used below have to be declared elsewhere.
 */
declare module '#core/data/topics.ts' {
  interface Topics {
    brands: true
  }
}

export const profileQuery = () =>
  queryOptions({
    queryKey: ['profile'],
    meta: { shows: ['business', 'account', 'connections', 'posts'] },
    queryFn: () => getProfile(),
  })

export const brandsQuery = () =>
  queryOptions({
    queryKey: ['brand-profiles'],
    meta: { shows: ['brands', 'business'] },
    queryFn: () => listBrandProfiles(),
  })

export const growthAccessQuery = () =>
  queryOptions({
    queryKey: ['growth-access'],
    meta: { shows: ['business'] },
    queryFn: () => getGrowthAccess(),
    staleTime: 60_000,
  })

export const promptSchemasQuery = () =>
  queryOptions({ queryKey: ['active-prompt-schemas'], queryFn: () => listActivePromptSchemas() })

/**
 * The `business` topic is shown by the profile, brands and growth access queries, so a save
 * concerns all three. The shared scope id makes saves run in turn, so an earlier one cannot land
 * after a later one.
 */
export const profileSettingsMutation = () =>
  mutationOptions({
    mutationFn: (data: ProfileSettingsUpdate) => updateProfileSettings({ data }),
    meta: { changes: ['business'] },
    retry: retryIfLost,
    scope: { id: 'profile-settings' },
  })
