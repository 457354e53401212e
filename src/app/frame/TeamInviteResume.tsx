import { useNavigate } from '@tanstack/react-router'
import { useEffect } from 'react'
import { clearStoredTeamInvite, storedTeamInvite } from '#accounts/team/stored-invite.ts'
import { JOIN_PATH } from '#accounts/team/team.ts'

/** Goes on, once, with an invitation that signing in interrupted. */
export function TeamInviteResume() {
  const navigate = useNavigate()
  useEffect(() => {
    const token = storedTeamInvite()
    if (!token || window.location.pathname.startsWith(JOIN_PATH)) return
    clearStoredTeamInvite()
    void navigate({ href: `${JOIN_PATH}?t=${token}` })
  }, [navigate])
  return null
}
