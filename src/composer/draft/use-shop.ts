import { useQuery } from '@tanstack/react-query'
import type { ProfileRead } from '#business/business-profile.ts'
import { profileQuery } from '#business/queries.ts'
import { uploadConfigQuery } from '#media/upload/queries.ts'

/** The shop's profile and saved templates, once they have come. */
export function useShop(): ProfileRead | undefined {
  return useQuery(profileQuery()).data
}

/** Whether the server can look at a photo. Until that is known, nothing claims that it does. */
export function useVision(): boolean {
  const { data } = useQuery(uploadConfigQuery())
  return data !== undefined && data.vision !== false
}
