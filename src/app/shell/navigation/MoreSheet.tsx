import { Link } from '@tanstack/react-router'
import { ChevronRight, X } from 'lucide-react'
import { useId } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { useDesk } from '#core/desk/use-desk.ts'
import { Button } from '#core/ui/Button.tsx'
import { Modal } from '#core/ui/overlay/Modal.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { MORE_SHEET_SECTIONS, type MoreSheetRow } from './more-sections.ts'
import { pathIn } from './nav-items.ts'

const TEXTS = defineTexts({
  tr: { title: 'Daha fazla', close: 'Kapat' },
  en: { title: 'More', close: 'Close' },
})

/** What the phone's tab bar has no room for. */
export function MoreSheet({ onClose }: { onClose: () => void }) {
  const { locale } = useLocale()
  const texts = useTexts(TEXTS)
  const sections = MORE_SHEET_SECTIONS[useDesk()]
  const titleId = useId()

  return (
    <Modal onDismiss={onClose} aria-labelledby={titleId}>
      <div className="shell-sheet shell-more">
        <div aria-hidden className="mx-auto mt-2 h-1 w-9 shrink-0 rounded-full bg-line" />
        <div className="shell-sheet-head">
          <h2 id={titleId} className="flex-1 text-section">
            {texts.title}
          </h2>
          <Button variant="ghost" size="icon" aria-label={texts.close} onClick={onClose}>
            <X />
          </Button>
        </div>
        <nav aria-labelledby={titleId} className="shell-sheet-body">
          {sections.map((section, place) => (
            <section key={section.tr} className="pt-5 first:pt-3">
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
      </div>
    </Modal>
  )
}

function Row({ row, isFirst, onClose }: { row: MoreSheetRow; isFirst: boolean; onClose: () => void }) {
  const { locale } = useLocale()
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
      <a href={row.to} {...look}>
        {content}
      </a>
    )
  }
  return (
    <Link
      to={pathIn(locale, row.to)}
      hash={row.hash}
      activeOptions={{ includeHash: Boolean(row.hash) }}
      onClick={onClose}
      {...look}
    >
      {content}
    </Link>
  )
}
