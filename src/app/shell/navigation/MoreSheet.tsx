/*
 * Lists the current desk's further pages in a dialog, section by section. The table in
 * `more-sections.ts` decides what is shown and in which order, and `Row` turns each entry into a
 * router link or a plain anchor. A router link keeps this page loaded, so it has to close the
 * sheet itself.
 */
import { Link } from '@tanstack/react-router'
import { ChevronRight } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { useDesk } from '#core/desk/use-desk.ts'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { pathIn } from '#site/meta/paths.ts'
import { MORE_SHEET_SECTIONS, type MoreSheetRow } from './more-sections.ts'

const TITLE = defineTexts({ tr: 'Daha fazla', en: 'More' })

/** What the phone's tab bar has no room for. */
export function MoreSheet({ onClose }: { onClose: () => void }) {
  const { locale } = useLocale()
  const title = useTexts(TITLE)
  const sections = MORE_SHEET_SECTIONS[useDesk()]

  return (
    <Dialog title={title} onClose={onClose}>
      <nav aria-label={title}>
        {sections.map((section, place) => (
          <section key={section.tr} className="pt-5 first:pt-0">
            <h3 className="text-name">{section[locale]}</h3>
            <ul className="mt-1 divide-y">
              {section.rows.map((row, index) => (
                <li key={row.tr}>
                  <Row row={row} isFirst={place + index === 0} onClose={onClose} />
                </li>
              ))}
            </ul>
          </section>
        ))}
      </nav>
    </Dialog>
  )
}

function Row({ row, isFirst, onClose }: { row: MoreSheetRow; isFirst: boolean; onClose: () => void }) {
  const { locale } = useLocale()
  const to = pathIn(locale, row.to)
  // `isFirst` holds only for row 0 of section 0, since place and index must add up to 0.
  // `undefined` leaves the attribute off, whereas React would write `false` out as the text
  // "false".
  const look = { className: 'ui-row shell-entry', 'data-autofocus': isFirst || undefined }
  const content = (
    <>
      <row.icon />
      <span className="min-w-0 flex-1">{row[locale]}</span>
      <ChevronRight />
    </>
  )

  if (row.href) {
    return (
      <a href={to} {...look}>
        {content}
      </a>
    )
  }
  // Several rows lead to `/settings` and differ only in their hash; without `includeHash` they
  // would all count as active together.
  return (
    <Link
      to={to}
      hash={row.hash}
      activeOptions={{ includeHash: Boolean(row.hash) }}
      onClick={onClose}
      {...look}
    >
      {content}
    </Link>
  )
}
