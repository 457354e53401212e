import { useNavigate } from '@tanstack/react-router'
import { useEffect } from 'react'
import { BrandSplash } from '#site/brand/BrandSplash.tsx'

/** Replaces the page, so that "back" does not lead to the sign-in again. */
export function LeaveForTarget({ target }: { target: string }) {
  const navigate = useNavigate()
  useEffect(() => {
    if (target.startsWith('/')) void navigate({ href: target, replace: true })
    else location.replace(target)
  }, [navigate, target])
  return <BrandSplash />
}
