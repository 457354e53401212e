/*
 * Decides whether the welcome stands, and takes it from the feature pages to the form and the
 * save. Names kept from a sign-up and names from the form go through the same save function. The
 * sheet stays away while kept names are being saved; if that fails it appears, and the form then
 * starts from those names. A skip or a successful save closes it.
 */
import { useQuery } from '@tanstack/react-query'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { IDENTITY_FIELDS, type SignupIdentity } from '#accounts/identity/identity.ts'
import { keptIdentityOf } from '#accounts/identity/kept-identity.ts'
import { holdFor, holdsFor } from '#core/browser/people.ts'
import { useChange } from '#core/data/use-change.ts'
import type { AccountIdentity } from '#core/session/account.ts'
import { entitlementQuery } from '#core/session/queries.ts'
import type { CurrentUser } from '#core/session/session.ts'
import { IdentityForm } from './IdentityForm.tsx'
import { saveIdentityMutation, skipWelcomeMutation } from './queries.ts'
import { WelcomePages } from './WelcomePages.tsx'
import { WelcomeSheet } from './WelcomeSheet.tsx'

/** Holds who skipped on this browser. */
export const WELCOME_SKIPPED_STORAGE_KEY = 'pelora-welcome-skipped'

/** For an account without its names: saves those that its sign-up left in the tab, or shows around and asks. */
export function Welcome({ user, identity }: { user: CurrentUser; identity: AccountIdentity }) {
  const { data: entitlement } = useQuery(entitlementQuery())
  const saving = useChange(saveIdentityMutation(user.primaryEmail), { quiet: true })
  const skipping = useChange(skipWelcomeMutation())
  const [kept] = useState(() => keptIdentityOf(user.primaryEmail))
  const [isSkipped, setSkipped] = useState(() => holdsFor(WELCOME_SKIPPED_STORAGE_KEY, user.id))
  const [isAsking, setAsking] = useState(false)

  function save(names: SignupIdentity): Promise<boolean> {
    // Sends only what differs from the identity. If just the full name was changed, the call
    // carries { fullName } alone, so an old business name cannot overwrite one given on another
    // device.
    const given = IDENTITY_FIELDS.filter((field) => names[field] !== identity[field])
    return saving.send(Object.fromEntries(given.map((field) => [field, names[field]])))
  }

  // A ref outlives a repeated run of the effect, as in React's strict mode, so the kept names are
  // sent once.
  const hasSavedKept = useRef(false)
  // The effect event calls the save of the latest render without making it a dependency of the
  // effect.
  const saveKept = useEffectEvent(save)
  useEffect(() => {
    if (!kept || hasSavedKept.current) return
    hasSavedKept.current = true
    void saveKept(kept)
  }, [kept])

  // The note in the browser and the state come first, and the server is told without waiting, so
  // the sheet closes at once.
  function skip() {
    holdFor(WELCOME_SKIPPED_STORAGE_KEY, user.id)
    setSkipped(true)
    void skipping.send()
  }

  // Whoever typed their names a moment ago is not asked again while they are being saved.
  const isSavingKept = kept && !isAsking && !saving.error
  // Undefined until the entitlement has loaded, so the sheet does not flash up for somebody who is
  // not to be asked.
  const isForThem = entitlement && !entitlement.reviewer && entitlement.teamRole !== 'member'
  if (!isForThem || isSkipped || isSavingKept || saving.isSuccess) return null

  return (
    <WelcomeSheet onSkip={skip}>
      {isAsking ? (
        <IdentityForm
          initial={kept ?? { ...identity, fullName: identity.fullName || (user.displayName ?? '') }}
          isSaving={saving.isPending}
          failure={saving.error}
          onSave={save}
        />
      ) : (
        <WelcomePages onPassed={() => setAsking(true)} />
      )}
    </WelcomeSheet>
  )
}
