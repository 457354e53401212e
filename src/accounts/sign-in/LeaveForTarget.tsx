import { useNavigate } from '@tanstack/react-router'
import { useEffect, useEffectEvent } from 'react'
import { isPhoneApp } from '#core/browser/native-bridge.ts'
import { writeBearerToken } from '#core/session/bearer-token.ts'
import { BrandSplash } from '#site/brand/BrandSplash.tsx'

/** Replaces the page, so that "back" does not lead to the sign-in again. */
export function LeaveForTarget({ target, onLeave }: { target: string; onLeave: () => void }) {
  const navigate = useNavigate()
  const leave = useEffectEvent(onLeave)
  useEffect(() => {
    leave()
    const isScreen = target.startsWith('/') && !target.startsWith('/api/')
    if (isScreen) return void navigate({ href: target, replace: true })
    // Another site sees only the cookie. Were that gone, it and this tab's token would send the visitor to and fro.
    const isHere = new URL(target, location.href).origin === location.origin
    if (!isPhoneApp() && !isHere) writeBearerToken(null)
    location.replace(target)
  }, [navigate, target])
  return <BrandSplash />
}
