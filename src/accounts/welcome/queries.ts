import { mutationOptions } from '@tanstack/react-query'
import type { SignupIdentity } from '#accounts/identity/identity.ts'
import { forgetKeptIdentity, keptPhoneOf } from '#accounts/identity/kept-identity.ts'
import { retryIfLost } from '#core/data/lost-answer.ts'
import { overFresh } from '#core/data/over-fresh.ts'
import { savePhone, saveProfile } from '#core/session/operations.ts'
import { readOwnProfile } from '#core/session/queries.ts'
import { completeProductTour } from '#locale/tour/operations.ts'

/** Never fails: the welcome is over whether the server hears of it or not. */
const finishWelcome = () => completeProductTour().catch(() => {})

export const skipWelcomeMutation = () =>
  mutationOptions({ mutationFn: finishWelcome, meta: { changes: ['account'] } })

/** Without a user name, here or on another device, the business name is one. */
const saveNames = overFresh(readOwnProfile, (data) =>
  saveProfile({ data: { ...data, nickname: data.nickname || data.businessName } }),
)

export const saveIdentityMutation = (email: string | null) =>
  mutationOptions({
    async mutationFn(names: Partial<SignupIdentity>) {
      const phone = keptPhoneOf(email)
      // The names come last: once they stand, nothing asks for the rest.
      if (phone) await savePhone({ data: { phone } })
      await saveNames(names)
    },
    async onSuccess() {
      forgetKeptIdentity(email)
      await finishWelcome()
    },
    meta: { changes: ['account', 'business'] },
    retry: retryIfLost,
  })
