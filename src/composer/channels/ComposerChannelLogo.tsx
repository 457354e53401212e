import type { ComponentType } from 'react'
import type { PlatformId } from '#core/config/platforms.ts'
import type { LogoProps } from '#platforms/logos/LogoFrame.tsx'
import {
  FacebookLogo,
  InstagramLogo,
  LinkedInLogo,
  TikTokLogo,
  XLogo,
  YouTubeLogo,
} from '#platforms/logos/MainLogos.tsx'

const LOGOS: Partial<Record<PlatformId, ComponentType<LogoProps>>> = {
  instagram: InstagramLogo,
  tiktok: TikTokLogo,
  x: XLogo,
  youtube: YouTubeLogo,
  linkedin: LinkedInLogo,
}

/** `PlatformLogo` for the composer's six channels, without the weight of the other nine marks. */
export function ComposerChannelLogo({ id, ...props }: LogoProps & { id: PlatformId }) {
  const Logo = LOGOS[id] ?? FacebookLogo
  return <Logo {...props} />
}
