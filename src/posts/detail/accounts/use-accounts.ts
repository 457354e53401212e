import { useQuery } from '@tanstack/react-query'
import { connectionsQuery } from '#core/session/queries.ts'

/** The connected accounts. While they are not `known`, nothing may be said about what is connected. */
export function useAccounts() {
  const { data, isError, refetch } = useQuery({ ...connectionsQuery(), refetchOnWindowFocus: true })
  const connections = data?.filter(({ oauth }) => oauth) ?? []
  return {
    connections,
    linked: connections.map(({ platform }) => platform),
    known: data !== undefined,
    failed: isError && !data,
    retry: refetch,
  }
}
