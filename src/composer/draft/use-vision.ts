import { useQuery } from '@tanstack/react-query'
import { usePostingShop } from '#business/posting-shop.ts'
import { uploadConfigQuery } from '#media/upload/queries.ts'

/** The shop's profile and saved templates, once they have come. */
export const useShop = usePostingShop

/** Whether the server can look at a photo. Until that is known, nothing claims that it does. */
export function useVision(): boolean {
  const { data } = useQuery(uploadConfigQuery())
  return data !== undefined && data.vision !== false
}
