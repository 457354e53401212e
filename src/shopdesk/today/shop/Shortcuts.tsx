/*
 * Draws two panels from one Variant: a list of shortcut links, and a block about connections whose
 * two links both lead to variant.connectAt. Shortcuts adds just the heading and the manage label
 * itself.
 */
import { Link } from '@tanstack/react-router'
import { ConnectLink } from '#connections/ConnectLink.tsx'
import { defineTexts } from '#core/config/locale.ts'
import { SettingsRow } from '#core/ui/page/SettingsRow.tsx'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { BoardPanel } from '#shopdesk/today/BoardPanel.tsx'
import { WordLink } from '#shopdesk/today/WordLink.tsx'
import type { Variant } from './variants.ts'

const TEXTS = defineTexts({
  tr: { heading: 'Hızlı Kısayollar & Araçlar', manage: 'Yönet' },
  en: { heading: 'Quick Access Hub', manage: 'Manage' },
})

/**
 * Every entry in variant.links keeps its title and note as a pair under the locale's key, so the
 * locale itself is needed here beside the texts. Each address is also the React key and must occur
 * once.
 */
export function Shortcuts({ variant }: { variant: Variant }) {
  const { locale } = useLocale()
  const texts = useTexts(TEXTS)
  const own = useTexts(variant.texts)
  return (
    <>
      <BoardPanel isLater title={texts.heading}>
        <div className="divide-y">
          {variant.links.map(({ to, Icon, [locale]: [title, note] }) => (
            <SettingsRow key={to} icon={<Icon />} label={title} hint={note} link={<Link to={to} />} />
          ))}
        </div>
      </BoardPanel>
      <BoardPanel
        isLater
        title={own.connections}
        action={<WordLink to={variant.connectAt}>{texts.manage}</WordLink>}
      >
        <p className="max-w-prose text-small text-soft">{own.connectionsText}</p>
        <div className="mt-3">
          <ConnectLink variant="outline" to={variant.connectAt}>
            {own.connect}
          </ConnectLink>
        </div>
      </BoardPanel>
    </>
  )
}
