/*
 * Draws one site's mark and name in a card that takes the site's colour, with any children below
 * the name, as a waiting screen needs.
 */
import type { ReactNode } from 'react'
import type { FamilySiteMark } from '#core/config/site-marks.ts'
import { SiteMark } from '#core/ui/SiteMark.tsx'

/** The site that is being waited for. */
export function SiteCard({ mark, children }: { mark: FamilySiteMark; children?: ReactNode }) {
  return (
    <div className="site-card" style={{ color: mark.color }}>
      <SiteMark site={mark.key} />
      <p translate="no" className="text-name text-ink">
        {mark.name}
      </p>
      {children}
    </div>
  )
}
