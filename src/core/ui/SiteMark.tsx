import { FAMILY_SITE_MARKS, type FamilySiteKey } from '#core/config/site-marks.ts'

/** The glyph of a site of the family, in the colour of the text. */
export function SiteMark({ site, className }: { site: FamilySiteKey; className?: string }) {
  const { viewBox, path } = FAMILY_SITE_MARKS[site]
  return (
    <svg viewBox={viewBox} width={28} height={28} fill="currentColor" aria-hidden className={className}>
      <path d={path} />
    </svg>
  )
}
