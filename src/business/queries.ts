import { mutationOptions, queryOptions } from '@tanstack/react-query'
import { refresh } from '#core/session/queries.ts'
import type { ProfileSettingsUpdate } from './business-profile.ts'
import { getProfile, listActivePromptSchemas, updateProfileSettings } from './operations.ts'

export const profileQuery = () => queryOptions({ queryKey: ['profile'], queryFn: () => getProfile() })

export const promptSchemasQuery = () =>
  queryOptions({ queryKey: ['active-prompt-schemas'], queryFn: () => listActivePromptSchemas() })

export const profileSettingsMutation = () =>
  mutationOptions({
    mutationFn: (data: ProfileSettingsUpdate) => updateProfileSettings({ data }),
    onSuccess: (_answer, _data, _result, { client }) => refresh(client, profileQuery()),
  })
