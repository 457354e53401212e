/*
 * Draws the square logo of a platform from its id. Six platforms have components of their own; the
 * others are made by one helper from a colour and a glyph path. An id that the table does not know
 * gets the Facebook logo.
 */
import type { ComponentType } from 'react'
import { isPlatformId, type PlatformId } from '#core/config/platforms.ts'
import { LogoSquare, type LogoProps } from './LogoFrame.tsx'
import { FacebookLogo, InstagramLogo, LinkedInLogo, TikTokLogo, XLogo, YouTubeLogo } from './MainLogos.tsx'
import { TILE_GLYPHS } from './tile-glyphs.ts'

/**
 * Called while the table is built, not while rendering: a component made anew on each render would
 * be remounted by React each time. SVG scales first and moves afterwards, so 12 in the glyph lands
 * at 10 + 12 × 1.1667, about 24.
 */
function tile(fill: string, glyph: string) {
  return function BrandTile(props: LogoProps) {
    return (
      <LogoSquare fill={fill} {...props}>
        <path d={glyph} transform="translate(10 10) scale(1.1667)" />
      </LogoSquare>
    )
  }
}

const PLATFORM_LOGOS: Record<PlatformId, ComponentType<LogoProps>> = {
  facebook: FacebookLogo,
  instagram: InstagramLogo,
  x: XLogo,
  linkedin: LinkedInLogo,
  youtube: YouTubeLogo,
  tiktok: TikTokLogo,
  pinterest: tile('#BD081C', TILE_GLYPHS.pinterest),
  threads: tile('#101010', TILE_GLYPHS.threads),
  bluesky: tile('#0285FF', TILE_GLYPHS.bluesky),
  telegram: tile('#26A5E4', TILE_GLYPHS.telegram),
  whatsapp: tile('#25D366', TILE_GLYPHS.whatsapp),
  google_business: tile('#4285F4', TILE_GLYPHS.google_business),
  reddit: tile('#FF4500', TILE_GLYPHS.reddit),
  tumblr: tile('#36465D', TILE_GLYPHS.tumblr),
  mastodon: tile('#6364FF', TILE_GLYPHS.mastodon),
}

/** Hidden from screen readers: the platform's name must stand beside it, seen or unseen. */
export function PlatformLogo({ id, ...props }: LogoProps & { id: PlatformId }) {
  // The id may come from a server that knows more platforms than this release.
  const Logo = PLATFORM_LOGOS[isPlatformId(id) ? id : 'facebook']
  return <Logo {...props} />
}
