/*
 * Turns the staff's tokens into one `:root` rule and keeps it in a single style element, found
 * again by its id, so newer tokens replace the earlier ones.
 */
import type { SiteTexts, SiteTokens } from './site-texts.ts'

const STYLE_ID = 'site-tokens'

function spaceScale(spacing: string): number {
  if (spacing === 'compact') return 0.85
  return spacing === 'airy' ? 1.15 : 1
}

/** Outside every cascade layer, so it wins over the look's own tokens. Empty when nothing is set. */
export function siteTokensCss({ accent, radius, spacing }: SiteTokens): string {
  const declarations: string[] = []
  if (accent) declarations.push(`--color-primary:${accent}`, `--primary:${accent}`)
  // Compared with null because 0 is a valid radius, for square corners.
  if (radius !== null)
    declarations.push(`--radius:${radius}px`, `--radius-card:${Math.round(radius * 1.5)}px`)
  if (spacing) declarations.push(`--space-scale:${spaceScale(spacing)}`)
  return declarations.length > 0 ? `:root{${declarations.join(';')}}` : ''
}

export function applySiteTokens({ tokens }: SiteTexts): void {
  const css = siteTokensCss(tokens)
  const style = document.getElementById(STYLE_ID) ?? document.createElement('style')
  // With nothing set, an earlier rule goes away; removing a new, unattached element does nothing.
  if (!css) return style.remove()
  style.id = STYLE_ID
  style.textContent = css
  if (!style.isConnected) document.head.append(style)
}
