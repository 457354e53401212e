/*
 * Renders the Turkish questions page, picking the question groups and the topic phrase by desk.
 * Home and the closing links are the same for both desks here, unlike on the English page.
 */
import { Link } from '@tanstack/react-router'
import { useDesk } from '#core/desk/use-desk.ts'
import { FAQ_GROUPS_TR, SHOP_FAQ_GROUPS_TR } from '#site/content/faq-tr.ts'
import { QuestionsPage } from './QuestionsPage.tsx'

/**
 * `topics` opens the intro sentence, so each phrase must start with a capital and read on into
 * "hakkında en çok sorulanlar".
 */
const SITES = {
  pelora: { groups: FAQ_GROUPS_TR, topics: "Pelora'nın nasıl çalıştığı, bağlı hesaplar ve gizlilik" },
  tarvik: {
    groups: SHOP_FAQ_GROUPS_TR,
    topics: "Ardena'nın nasıl çalıştığı ve e-ticaret sitenin bağlantısı",
  },
}

export function FaqPage() {
  // Needs an entry in `SITES` for the current desk, because the result is destructured without a
  // fallback.
  const { groups, topics } = SITES[useDesk()]
  return (
    <QuestionsPage
      lang="tr"
      home={{ label: 'Ana sayfa', to: '/' }}
      title="Sık sorulan sorular"
      intro={
        <>
          {topics} hakkında en çok sorulanlar. Aradığını bulamazsan{' '}
          <Link to="/iletisim" className="ui-link text-ink">
            iletişim formundan
          </Link>{' '}
          yaz.
        </>
      }
      groups={groups}
      more="Ayrıntılar:"
      links={[
        { label: 'Gizlilik', href: '/gizlilik' },
        { label: 'Kullanım koşulları', href: '/kosullar' },
        { label: 'Veri silme', href: '/veri-silme' },
        { label: 'Rehber', to: '/rehber' },
      ]}
    />
  )
}
