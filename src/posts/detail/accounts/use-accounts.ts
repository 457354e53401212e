import { useQuery } from '@tanstack/react-query'
import { connectionsQuery } from '#connections/queries.ts'
import { defineTexts } from '#core/config/locale.ts'

export const ACCOUNTS_FAILED = defineTexts({
  tr: 'Bağlı hesaplar yüklenemedi.',
  en: 'Your connected accounts could not be loaded.',
})

/** The connected accounts. While they are not `known`, nothing may be said about what is connected. */
export function useAccounts() {
  const query = useQuery({ ...connectionsQuery(), refetchOnWindowFocus: 'always' })
  const connections = query.data?.filter(({ oauth }) => oauth) ?? []
  return {
    linked: connections.map(({ platform }) => platform),
    /** Linked, but the platform no longer accepts the permission. */
    expired: connections.filter(({ needsReconnect }) => needsReconnect).map(({ platform }) => platform),
    known: query.data !== undefined,
    failed: query.isLoadingError,
    query,
  }
}
