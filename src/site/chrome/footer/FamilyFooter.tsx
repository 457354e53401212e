/*
 * Builds the footer shared by the family's sites: an optional lead, the common columns, then any
 * extra ones. Titles and links are turned into the site's language here, so callers pass them
 * untranslated.
 */
import type { ReactNode } from 'react'
import { translateSiteLabel } from '#site/chrome/site-labels.ts'
import { useSiteLang } from '#site/chrome/site-lang.ts'
import { siteLinkIn } from '#site/chrome/site-links.ts'
import { FAMILY_FOOTER_COLUMNS, type FooterColumn } from './footer-links.ts'
import { FooterFrame } from './FooterFrame.tsx'
import { FooterLinks } from './FooterLinks.tsx'

interface FamilyFooterProps {
  /** Stands before the columns. */
  lead?: ReactNode
  /**
   * Placed after the shared columns. The untranslated title is the React key, so it must differ
   * from the titles of the shared columns.
   */
  extra?: FooterColumn[]
  note?: ReactNode
}

export function FamilyFooter({ lead, extra = [], note }: FamilyFooterProps) {
  const lang = useSiteLang()
  return (
    <FooterFrame lang={lang} note={note}>
      {lead && <div className="mb-8">{lead}</div>}
      <div className="family-footer-columns">
        {[...FAMILY_FOOTER_COLUMNS, ...extra].map(({ title, links, room }) => (
          <FooterLinks
            key={title}
            title={translateSiteLabel(lang, title)}
            links={links.map((link) => siteLinkIn(lang, link))}
            room={room}
          />
        ))}
      </div>
    </FooterFrame>
  )
}
