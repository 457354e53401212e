/*
 * Fills `FamilySiteHeader` for the public pages: the desk and the page's language choose the home
 * address, links and sign-in target. The words themselves follow the header's own language, which
 * can differ from the page's.
 */
import { DESK_NAMES } from '#core/config/desk.ts'
import type { Locale } from '#core/config/locale.ts'
import { useDesk } from '#core/desk/use-desk.ts'
import { ThemeToggle } from '#core/theme/ThemeToggle.tsx'
import { DEFAULT_SIGN_IN_URL, SHOP_DESK_SIGN_IN_URL } from '#site/chrome/sign-in-links.ts'
import { FAMILY_HOMES, type SiteLink } from '#site/chrome/site-links.ts'
import { FamilySiteHeader } from './FamilySiteHeader.tsx'
import { LoginButton } from './LoginButton.tsx'

/**
 * Under an English header `siteLinkIn` turns these into their English twins, such as `/ozellikler`
 * into `/features`.
 */
const PUBLIC_HEADER_LINKS_TR: SiteLink[] = [
  { label: 'Özellikler', href: '/ozellikler' },
  { label: 'Rehber', href: '/rehber' },
  { label: 'Hakkımızda', href: '/hakkimizda' },
  { label: 'İletişim', href: '/iletisim' },
]

/**
 * `siteLinkIn` changes nothing for Turkish, so these stay English under a Turkish header.
 */
const PUBLIC_HEADER_LINKS_EN: SiteLink[] = [
  { label: 'Guides', href: '/en/guides' },
  { label: 'Free tools', href: '/en/tools' },
]

const FORMS = {
  tarvik: { homeHref: FAMILY_HOMES.tarvik, extra: [], signIn: SHOP_DESK_SIGN_IN_URL },
  tr: { homeHref: FAMILY_HOMES.pelora, extra: PUBLIC_HEADER_LINKS_TR, signIn: DEFAULT_SIGN_IN_URL },
  en: { homeHref: '/en', extra: PUBLIC_HEADER_LINKS_EN, signIn: DEFAULT_SIGN_IN_URL },
}

interface PublicHeaderProps {
  /** The language of the page. */
  lang?: Locale
}

export function PublicHeader({ lang = 'tr' }: PublicHeaderProps) {
  const current = useDesk()
  // The desk goes before the language: `tarvik` with `en` still gets the `tarvik` row. `signIn` is
  // taken out because the rest is spread as props of the header.
  const { signIn, ...links } = FORMS[current === 'tarvik' ? current : lang]

  return (
    <FamilySiteHeader
      {...links}
      current={current}
      brand={DESK_NAMES[current]}
      actions={
        <>
          <ThemeToggle everywhere />
          <LoginButton href={signIn} />
        </>
      }
    />
  )
}
