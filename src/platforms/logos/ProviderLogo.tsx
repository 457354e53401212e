import type { ComponentType } from 'react'
import { GoogleLogo } from './GoogleLogo.tsx'
import { LogoFrame, type LogoProps } from './LogoFrame.tsx'
import { FacebookLogo, InstagramLogo, TikTokLogo, XLogo } from './MainLogos.tsx'

const PROVIDER_LOGOS: Record<string, ComponentType<LogoProps>> = {
  'duda-google': GoogleLogo,
  'duda-facebook': FacebookLogo,
  'duda-instagram': InstagramLogo,
  'duda-tiktok': TikTokLogo,
  'duda-twitter': XLogo,
}

/** The mark of a sign-in button. A provider without one keeps the place, so that the labels line up. */
export function ProviderLogo({ providerId, className }: { providerId: string; className?: string }) {
  const Logo = PROVIDER_LOGOS[providerId] ?? LogoFrame
  return <Logo className={className} />
}
