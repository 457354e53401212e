import { useBrandLogo } from './use-brand-logo.ts'

/** Lets the favicon follow the staff's choice also on pages that show no mark. */
export function BrandFavicon() {
  useBrandLogo('pelora')
  return null
}
