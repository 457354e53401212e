import { mutationOptions, type QueryClient } from '@tanstack/react-query'
import type { SignupIdentity } from '#accounts/identity/identity.ts'
import { forgetKeptIdentity } from '#accounts/identity/kept-identity.ts'
import { profileQuery } from '#business/queries.ts'
import { saveProfile } from '#core/session/operations.ts'
import { accountHomeQuery, accountIdentityQuery, entitlementQuery, refresh } from '#core/session/queries.ts'
import { completeProductTour } from '#locale/tour/operations.ts'

/** Never fails: the welcome is over whether the server hears of it or not. */
export async function finishWelcome(client: QueryClient): Promise<void> {
  await completeProductTour().catch(() => {})
  await refresh(client, entitlementQuery())
}

export const saveIdentityMutation = (email: string | null) =>
  mutationOptions({
    mutationFn: (data: SignupIdentity & { avatarData: string }) => saveProfile({ data }),
    async onSuccess(_answer, _data, _result, { client }) {
      forgetKeptIdentity(email)
      await Promise.all([
        finishWelcome(client),
        refresh(
          client,
          accountIdentityQuery(),
          accountHomeQuery(),
          { queryKey: ['dashboard'] },
          profileQuery(),
        ),
      ])
    },
  })
