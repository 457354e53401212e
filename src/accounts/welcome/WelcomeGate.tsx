import { useQuery } from '@tanstack/react-query'
import { useLocation } from '@tanstack/react-router'
import { isSignupIdentityComplete } from '#accounts/identity/identity.ts'
import { JOIN_PATH } from '#accounts/team/team.ts'
import { accountIdentityQuery } from '#core/session/queries.ts'
import { useUser } from '#core/session/session.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'

const Welcome = lazyPart(async () => (await import('./Welcome.tsx')).Welcome)

/** Stands on every signed-in page but an invitation, which comes first; only an account whose names are still missing loads anything more. */
export function WelcomeGate() {
  const user = useUser()
  const isInvited = useLocation({ select: ({ pathname }) => pathname === JOIN_PATH })
  const { data: identity } = useQuery({ ...accountIdentityQuery(), enabled: user !== null })
  if (!user || !identity || isInvited || isSignupIdentityComplete(identity)) return null
  return <Welcome key={user.id} user={user} identity={identity} />
}
