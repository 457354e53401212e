import { useEffect } from 'react'
import { clearStoredTeamInvite, storedTeamInvite } from '#accounts/team/stored-invite.ts'
import { JOIN_PATH } from '#accounts/team/team.ts'

/** Goes on, once, with an invitation that signing in interrupted. */
export function TeamInviteResume() {
  useEffect(() => {
    const token = storedTeamInvite()
    if (!token || window.location.pathname.startsWith(JOIN_PATH)) return
    clearStoredTeamInvite()
    // A new document, since the tag manager of this one would report the address with its key.
    window.location.replace(`${JOIN_PATH}?t=${token}`)
  }, [])
  return null
}
