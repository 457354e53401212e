import { useQuery } from '@tanstack/react-query'
import { uploadConfigQuery } from '#media/upload/queries.ts'
import type { ProfileRead } from '#posts/business-profile.ts'
import { profileQuery } from '#posts/queries.ts'

/** The shop's profile and saved templates, once they have come. */
export function useShop(): ProfileRead | undefined {
  return useQuery(profileQuery()).data
}

/** Whether the server can look at a photo. Until that is known, nothing claims that it does. */
export function useVision(): boolean {
  const { data } = useQuery(uploadConfigQuery())
  return data !== undefined && data.vision !== false
}
