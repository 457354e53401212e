/*
 * Draws one plain page in place of the family's other sites, with the site's name, a sentence on
 * what belongs there, the address that was asked for, and ways back to the product and the shop
 * desk. The ad draft also falls back to it when its query names no subject.
 */
import { type FamilySite, PRODUCT_ORIGIN, SHOP_DESK_ORIGIN } from '#core/config/hosts.ts'
import { type Bilingual, defineTexts, type Locale } from '#core/config/locale.ts'
import { html, plainPage } from '#service/http/plain-page.ts'
import { CONSOLE_ADDRESS } from '#staff/admin-urls.ts'

/**
 * Partial on purpose of the lookup below: a site without an entry here is shown as `MAKER`, so a
 * new `FamilySite` needs its own entry to appear under its own name.
 */
const NEIGHBOURS: Partial<Record<FamilySite, { name: string } & Bilingual>> = {
  admin: {
    name: 'Yönetim',
    tr: 'Burada çalışanların yönetim sitesi durur.',
    en: 'The staff site belongs here.',
  },
  ads: {
    name: 'Sonvel',
    tr: 'Burada reklam ürünü Sonvel durur.',
    en: 'Sonvel, the ads product, belongs here.',
  },
  brand: {
    name: 'Lodran',
    tr: 'Burada marka profili ürünü Lodran durur.',
    en: 'Lodran, the brand profile product, belongs here.',
  },
  search: {
    name: 'Mirsel',
    tr: 'Burada arama ürünü Mirsel durur.',
    en: 'Mirsel, the search product, belongs here.',
  },
  sandbox: {
    name: 'Sandbox',
    tr: 'Burada dış platformların yerini tutan deneme sayfaları durur.',
    en: 'Pages that stand in for outside platforms belong here.',
  },
}

const MAKER = {
  name: 'Dovrel Works',
  tr: 'Burada Dovrel Works’ün ana sitesi durur.',
  en: 'The main site of Dovrel Works belongs here.',
}

/**
 * Shared by all the sites; the sentence that differs from site to site stands with its neighbour
 * above.
 */
const TEXTS = defineTexts({
  tr: {
    console: 'Yönetim konsolunu aç',
    absent: 'Bu sayfa bu kurulumda yok:',
    product: 'Pelora’ya dön',
    shopDesk: 'Ardena’ya dön',
  },
  en: {
    console: 'Open the staff console',
    absent: 'This installation does not have this page:',
    product: 'Back to Pelora',
    shopDesk: 'Back to Ardena',
  },
})

/** Stands for every page of the family's other sites. */
export function neighbourPage(site: FamilySite, url: URL, locale: Locale): Response {
  const neighbour = NEIGHBOURS[site] ?? MAKER
  const texts = TEXTS[locale]
  // Only the `admin` site gets the link to the staff console, because the console does exist here.
  return plainPage({
    locale,
    title: neighbour.name,
    body: html`<p>${neighbour[locale]}</p>
      <p class="soft">${texts.absent} <code>${url.pathname + url.search}</code></p>
      ${site === 'admin' ? html`<p><a href="${CONSOLE_ADDRESS}">${texts.console}</a></p>` : ''}
      <a class="button filled" href="${PRODUCT_ORIGIN}/">${texts.product}</a>
      <a class="button" href="${SHOP_DESK_ORIGIN}/">${texts.shopDesk}</a>`,
  })
}
