import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { retryIfLost } from '#core/data/lost-answer.ts'
import type { ProfileSettingsUpdate } from './business-profile.ts'
import { getGrowthAccess, getProfile, listActivePromptSchemas, updateProfileSettings } from './operations.ts'

export const profileQuery = () =>
  queryOptions({
    queryKey: ['profile'],
    meta: { shows: ['business', 'account', 'connections', 'posts'] },
    queryFn: () => getProfile(),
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

export const profileSettingsMutation = () =>
  mutationOptions({
    mutationFn: (data: ProfileSettingsUpdate) => updateProfileSettings({ data }),
    meta: { changes: ['business'] },
    retry: retryIfLost,
    scope: { id: 'profile-settings' },
  })
