/*
 * Draws a platform's logo in the composer, from a small table of logos that are imported directly
 * or else through the lazily loaded `PlatformLogo`.
 */
import type { ComponentType } from 'react'
import type { PlatformId } from '#core/config/platforms.ts'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import type { LogoProps } from '#platforms/logos/LogoFrame.tsx'
import {
  FacebookLogo,
  InstagramLogo,
  LinkedInLogo,
  TikTokLogo,
  XLogo,
  YouTubeLogo,
} from '#platforms/logos/MainLogos.tsx'

/**
 * Partial on purpose of the lookup below: a platform without an entry gives undefined and goes to
 * `PlatformLogo`. Each logo added here is loaded with the composer.
 */
const LOGOS: Partial<Record<PlatformId, ComponentType<LogoProps>>> = {
  instagram: InstagramLogo,
  tiktok: TikTokLogo,
  x: XLogo,
  youtube: YouTubeLogo,
  linkedin: LinkedInLogo,
  facebook: FacebookLogo,
}

const PlatformLogo = lazyPart(async () => (await import('#platforms/logos/PlatformLogo.tsx')).PlatformLogo)

/** `PlatformLogo` for the composer, whose first view does without the marks that few shops need. */
export function ComposerChannelLogo({ id, ...props }: LogoProps & { id: PlatformId }) {
  const Logo = LOGOS[id]
  return Logo ? <Logo {...props} /> : <PlatformLogo id={id} {...props} />
}
