/*
 * Tells somebody who is about to join a team what becomes of their own business meanwhile. Three
 * facts about the shop each switch one line on, and two of those lines link to the page where the
 * person can act beforehand.
 */
import { Link } from '@tanstack/react-router'
import { defineTexts } from '#core/config/locale.ts'
import { useTexts } from '#locale/use-locale.ts'
import type { OwnShop } from './team.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Ekipteyken kendi işletmen',
    connected: 'Bağlı hesaplarını ve mağazalarını önce kaldırman gerekir.',
    disconnect: 'Bağlantılarım',
    // Takes the bare page name and puts the @ before it, so a name that came with one would show
    // two.
    page: (name: string) =>
      `@${name} sayfan açık kalır; siparişler yine sana gelir. Onu bu sırada değiştiremezsin, istersen önce gizle.`,
    hide: 'Sayfam',
    plans: 'Planlı gönderilerin taslağa döner.',
  },
  en: {
    title: 'Your own business meanwhile',
    connected: 'Your accounts and stores have to be disconnected first.',
    disconnect: 'My connections',
    page: (name) =>
      `Your page @${name} stays open, and its orders still come to you. You can’t change it meanwhile, but you can hide it first.`,
    hide: 'My page',
    plans: 'Your scheduled posts become drafts.',
  },
})

/** What joining the team does to it. Nothing for whoever has none of this. */
export function OwnShopMeanwhile({ isConnected, pageName, hasPlans }: OwnShop) {
  const texts = useTexts(TEXTS)
  // Without this an empty list would stand under its heading. An empty page name counts as no
  // page.
  if (!isConnected && !pageName && !hasPlans) return null
  // The lines are independent: with a page and plans but no connection, the second and the third
  // are drawn. The space written before each link is needed, since JSX drops the line break
  // between text and link.
  return (
    <section className="text-small wrap-anywhere">
      <h2 className="font-semibold">{texts.title}</h2>
      <ul className="mt-1 list-disc space-y-1 pl-5">
        {isConnected && (
          <li>
            {texts.connected}{' '}
            <Link to="/connect" className="ui-link">
              {texts.disconnect}
            </Link>
          </li>
        )}
        {pageName && (
          <li>
            {texts.page(pageName)}{' '}
            <Link to="/bio" className="ui-link">
              {texts.hide}
            </Link>
          </li>
        )}
        {hasPlans && <li>{texts.plans}</li>}
      </ul>
    </section>
  )
}
