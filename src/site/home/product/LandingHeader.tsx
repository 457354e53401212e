/*
 * Renders the landing page's header in one of two forms. Turkish pages get the shared
 * FamilySiteHeader with extra links, while English ones get a header put together here from the
 * family's sites, the main menu, the language switch and a phone menu. Both show the same ACTIONS,
 * and the English one draws its three link lists through Links.
 */
import type { Locale } from '#core/config/locale.ts'
import { ThemeToggle } from '#core/theme/ThemeToggle.tsx'
import { BrandMark } from '#site/brand/BrandMark.tsx'
import { FamilySiteHeader } from '#site/chrome/header/FamilySiteHeader.tsx'
import { LangSwitch } from '#site/chrome/header/LangSwitch.tsx'
import { LoginButton } from '#site/chrome/header/LoginButton.tsx'
import { PhoneMenu } from '#site/chrome/header/PhoneMenu.tsx'
import { FAMILY_HOMES, type SiteLink } from '#site/chrome/site-links.ts'

/**
 * The English list is drawn twice, in the main menu and in the phone menu, so one edit here
 * changes both.
 */
const LINKS = {
  tr: [
    { label: 'Özellikler', href: '/ozellikler' },
    { label: 'Rehber', href: '/rehber' },
    { label: 'Hakkımızda', href: '/hakkimizda' },
  ],
  en: [
    { label: 'Features', href: '/features' },
    { label: 'Guides', href: '/en/guides' },
    { label: 'About', href: '/about' },
  ],
}

/**
 * Only the entry with a `key` is marked as the current site. Its `en` is appended without a slash,
 * so the home address has to end in one.
 */
const FAMILY: SiteLink[] = [
  { key: 'pelora', label: 'Pelora', href: `${FAMILY_HOMES.pelora}en` },
  { label: 'Sonvel', href: FAMILY_HOMES.sonvel },
  { label: 'Ardena', href: FAMILY_HOMES.tarvik },
]

/**
 * One element made at module load and used by both headers, so nothing in it can depend on `lang`.
 */
const ACTIONS = (
  <>
    <ThemeToggle everywhere />
    <LoginButton />
  </>
)

/**
 * Any language but `en` gets the Turkish links.
 */
export function LandingHeader({ lang }: { lang: Locale }) {
  if (lang === 'en') return <EnglishHeader />
  return <FamilySiteHeader current="pelora" brand="Pelora" extra={LINKS.tr} actions={ACTIONS} onField />
}

/**
 * An entry without `key` yields undefined for `aria-current`, and React then leaves the attribute
 * out. `href` is the React key, so it must be unique within a list.
 */
function Links({ links, className }: { links: SiteLink[]; className: string }) {
  return links.map(({ key, label, href }) => (
    <a key={href} href={href} aria-current={key && 'page'} className={className}>
      {label}
    </a>
  ))
}

function EnglishHeader() {
  return (
    <header className="family-header bg-field">
      <div className="page family-header-row">
        <a href="/en" translate="no" className="notranslate site-brand">
          <BrandMark className="size-[28px] text-primary" />
          <span className="@min-[21rem]:@max-[26.3rem]:sr-only">Pelora</span>
        </a>
        <nav aria-label="Siteler" translate="no" className="notranslate family-header-nav">
          <Links
            links={FAMILY}
            className="family-header-link decoration-3 underline-offset-6 aria-[current]:underline"
          />
        </nav>
        <nav aria-label="Main menu" className="family-header-nav mr-3 flex-none">
          <Links links={LINKS.en} className="family-header-link" />
        </nav>
        <div className="family-header-actions">
          <LangSwitch />
          {ACTIONS}
        </div>
        <PhoneMenu lang="en" current="pelora">
          <Links links={LINKS.en} className="ui-tool" />
        </PhoneMenu>
      </div>
    </header>
  )
}
