import { useNavigate } from '@tanstack/react-router'
import { useEffect } from 'react'
import { deviceStorage } from '#core/browser/storage.ts'

const TEAM_INVITE_STORAGE_KEY = 'pelora-team-invite'
const TEAM_INVITE_TOKEN_PATTERN = /^[\w-]{20,100}$/
const JOIN_PATH = '/ekip/katil'

/** Goes on, once, with an invitation that signing in interrupted. */
export function TeamInviteResume() {
  const navigate = useNavigate()
  useEffect(() => {
    if (window.location.pathname.startsWith(JOIN_PATH)) return
    const token = deviceStorage.read(TEAM_INVITE_STORAGE_KEY)
    if (!token || !TEAM_INVITE_TOKEN_PATTERN.test(token)) return
    deviceStorage.remove(TEAM_INVITE_STORAGE_KEY)
    void navigate({ href: `${JOIN_PATH}?t=${token}` })
  }, [navigate])
  return null
}
