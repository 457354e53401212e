import { useQuery } from '@tanstack/react-query'
import { uploadConfigQuery } from '#media/upload/queries.ts'

/** Whether the server can look at a photo. Until that is known, nothing claims that it does. */
export function useVision(): boolean {
  const { data } = useQuery(uploadConfigQuery())
  return data !== undefined && data.vision !== false
}
