/*
 * Renders the English questions page for the desk that `useDesk` reports. The desk picks one
 * record of texts and links, and `QuestionsPage` lays it out.
 */
import { Link } from '@tanstack/react-router'
import { useDesk } from '#core/desk/use-desk.ts'
import { FAQ_GROUPS_EN, SHOP_FAQ_GROUPS_EN } from '#site/content/faq-en.ts'
import { QuestionsPage } from './QuestionsPage.tsx'

/**
 * Used by both desks. The first spreads it into a new array to add the guides link, so this array
 * itself stays unchanged.
 */
const LEGAL_LINKS = [
  { label: 'Privacy', href: '/privacy' },
  { label: 'Terms of use', href: '/terms' },
  { label: 'Data deletion', href: '/data-deletion' },
]

/**
 * The keys must match the values of `useDesk`: the record found is destructured at once, so a desk
 * without an entry would throw during render.
 */
const SITES = {
  pelora: {
    home: '/en',
    groups: FAQ_GROUPS_EN,
    topics: 'how Pelora works, connected accounts and privacy',
    links: [...LEGAL_LINKS, { label: 'Guides', href: '/en/guides' }],
  },
  tarvik: {
    home: '/',
    groups: SHOP_FAQ_GROUPS_EN,
    topics: 'how Ardena works and store connections',
    links: LEGAL_LINKS,
  },
}

export function EnglishFaqPage() {
  const { home, groups, topics, links } = SITES[useDesk()]
  return (
    <QuestionsPage
      lang="en"
      home={{ label: 'Home', href: home }}
      title="Frequently asked questions"
      intro={
        <>
          What people ask most about {topics}. Can't find what you need? Write to us through the{' '}
          <Link to="/contact" className="ui-link text-ink">
            contact form
          </Link>
          .
        </>
      }
      groups={groups}
      more="More:"
      links={links}
    />
  )
}
