import { useQuery } from '@tanstack/react-query'
import { defineTexts } from '#core/config/locale.ts'
import { useUser } from '#core/session/session.ts'
import { sellerDetailsQuery } from './queries.ts'

export const SELLER_NOT_LOADED = defineTexts({
  tr: 'Satıcı bilgileri şu an yüklenemedi.',
  en: 'The seller details could not be loaded right now.',
})

/** `failed` also where a signed-in reader gets no record: telling them to sign in would not help. */
export function useSellerDetails(enabled: boolean) {
  const user = useUser()
  const { data, isPending, isError } = useQuery({ ...sellerDetailsQuery(user?.id ?? ''), enabled })
  return { seller: data, loading: enabled && isPending, failed: isError || user !== null }
}
