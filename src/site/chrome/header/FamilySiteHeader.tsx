/*
 * Draws the header row that the family's sites share: brand, app menu, links, language switch and
 * the caller's actions, plus a phone menu with the same links. The language comes from
 * `useSiteLang` and is handed down to both menus, so their words agree. The caller sets the site
 * through `current`, which picks the mark and the links shown as current.
 */
import type { ReactNode } from 'react'
import type { Desk } from '#core/config/desk.ts'
import { cx } from '#core/ui/cx.ts'
import { SiteMark } from '#core/ui/SiteMark.tsx'
import { useSiteLang } from '#site/chrome/site-lang.ts'
import { FAMILY_HOMES, MOBILE_APP_LINK, type SiteLink, siteLinkIn } from '#site/chrome/site-links.ts'
import { AppsMenu } from './AppsMenu.tsx'
import { LangSwitch } from './LangSwitch.tsx'
import { PhoneMenu } from './PhoneMenu.tsx'

interface FamilySiteHeaderProps {
  current: Desk
  brand?: string
  homeHref?: string
  /** A picture in place of the site's mark. */
  logo?: string
  /** Links after the one to the mobile app. */
  extra?: SiteLink[]
  /** Stands after the language switch. */
  actions?: ReactNode
  showLang?: boolean
  /** For a page whose field begins at the very top. */
  onField?: boolean
}

export function FamilySiteHeader({
  current,
  brand = 'Dovrel Works',
  homeHref = FAMILY_HOMES.pelora,
  logo,
  extra = [],
  actions,
  showLang = true,
  onField,
}: FamilySiteHeaderProps) {
  const lang = useSiteLang()
  // The link to the mobile app comes first. `siteLinkIn` returns copies with the label and address
  // for `lang`, and keeps `key`, which the drawing below needs.
  const links = [MOBILE_APP_LINK, ...extra].map((link) => siteLinkIn(lang, link))
  // A function, because the same links are drawn twice with different classes: in the row and
  // inside `PhoneMenu`. A link with a `key` carries a product's name, so browser translation is
  // kept off it; a link without one can be translated.
  const drawLinks = (className: string) =>
    links.map(({ key, label, href }) => (
      <a
        key={href}
        href={href}
        aria-current={key === current ? 'page' : undefined}
        translate={key && 'no'}
        className={cx(className, key && 'notranslate')}
      >
        {label}
      </a>
    ))

  return (
    <header lang={lang} className={cx('family-header', onField ? 'bg-field' : 'bg-floor')}>
      <div className="page family-header-row">
        <a href={homeHref} translate="no" className="notranslate site-brand">
          {logo ? (
            <img src={logo} alt="" className="size-[28px] object-contain" />
          ) : (
            <SiteMark site={current} className="text-primary" />
          )}
          <span className={cx(showLang && '@min-[21rem]:@max-[26.3rem]:sr-only')}>{brand}</span>
        </a>
        <nav aria-label={lang === 'en' ? 'Main menu' : 'Ana menü'} className="family-header-nav">
          <AppsMenu lang={lang} current={current} />
          {drawLinks('family-header-link')}
        </nav>
        <div className="family-header-actions">
          {showLang && <LangSwitch />}
          {actions}
        </div>
        <PhoneMenu lang={lang} current={current}>
          {drawLinks('ui-tool')}
        </PhoneMenu>
      </div>
    </header>
  )
}
