/*
 * Puts one of three things on the page, depending on the session: a splash while it is being
 * checked, a redirect when nobody is signed in, or the screen itself. The redirect takes the
 * wanted address along as `next` and first stores a team invitation found in it, which
 * TeamInviteResume picks up once there is a user.
 */
import { useNavigate } from '@tanstack/react-router'
import { Fragment, type ReactNode, useEffect, useState } from 'react'
import { keepTeamInvite } from '#accounts/team/stored-invite.ts'
import { isShopDeskHost } from '#core/config/desk.ts'
import { SHARED_SIGN_IN_ORIGIN } from '#core/config/hosts.ts'
import { reloadPage } from '#core/errors/not-loaded.ts'
import { useCurrentUser } from '#core/session/session.ts'
import { useTexts } from '#locale/use-locale.ts'
import { BrandSplash } from '#site/brand/BrandSplash.tsx'
import { TeamInviteResume } from './TeamInviteResume.tsx'

const SESSION_CHECK_TIMEOUT_MS = 8000

const UNVERIFIED = {
  tr: 'Giriş doğrulanamadı. Bağlantını kontrol edip yeniden dene.',
  en: "We couldn't verify your sign-in. Check your connection and try again.",
}

/**
 * Shows a screen only to a signed-in person. The screen starts anew for the next one, or what one has typed would be
 * saved for another.
 */
export function Protected({ children }: { children: ReactNode }) {
  const { user, isPending } = useCurrentUser()
  // Asked before the user is: during the check a missing user proves nothing, and a signed-in
  // person would be sent to the sign-in.
  if (isPending) return <SessionCheck />
  if (!user) return <SignedOutRedirect />
  return (
    <Fragment key={user.id}>
      <TeamInviteResume />
      {children}
    </Fragment>
  )
}

function SessionCheck() {
  const label = useTexts(UNVERIFIED)
  const [isLate, setLate] = useState(false)
  useEffect(() => {
    // After 8 seconds the splash gets a message and a retry. An answer that comes sooner unmounts
    // this, which clears the timer.
    const timer = setTimeout(() => setLate(true), SESSION_CHECK_TIMEOUT_MS)
    return () => clearTimeout(timer)
  }, [])
  return (
    <div className="fixed inset-0">
      {isLate ? <BrandSplash label={label} onRetry={reloadPage} /> : <BrandSplash />}
    </div>
  )
}

function SignedOutRedirect() {
  const navigate = useNavigate()
  // Read once, at the first render. After the navigation the address is that of the sign-in, and
  // `next` would lead back there.
  const [next] = useState(() => window.location.href)
  useEffect(() => {
    keepTeamInvite(new URL(next))
    // Replacing, or "back" from the sign-in would lead to the sign-in again.
    if (isShopDeskHost(window.location.hostname)) {
      // Encoded, or an `&` in the wanted address would end `next` early.
      const href = `${SHARED_SIGN_IN_ORIGIN}/git?r=1&next=${encodeURIComponent(next)}`
      void navigate({ href, replace: true })
    } else {
      void navigate({ to: '/login', search: { next }, replace: true })
    }
  }, [navigate, next])
  return null
}
