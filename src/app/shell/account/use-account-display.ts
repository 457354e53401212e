import { useQuery } from '@tanstack/react-query'
import { accountDisplayName } from '#core/session/account.ts'
import { accountIdentityQuery } from '#core/session/queries.ts'
import { useUser } from '#core/session/session.ts'

/** How the shell names the person and the shop. Empty while they are first read, so that no name flickers. */
export function useAccountDisplay(): { name: string; businessName: string; photo: string } {
  const user = useUser()
  const { data: identity, isLoading, failureCount } = useQuery(accountIdentityQuery())
  if (isLoading && !failureCount) return { name: '', businessName: '', photo: '' }

  const name = accountDisplayName({ ...identity, fallback: user?.displayName?.trim() || 'Dovrel Works' })
  return {
    name,
    businessName: identity?.businessName?.trim() || name,
    photo: identity?.photo?.trim() || user?.profileImageUrl || '',
  }
}
