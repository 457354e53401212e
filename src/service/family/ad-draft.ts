/*
 * Builds the link to an ad draft and the page that the link ends at. `adDraftPath` writes the
 * subject, budget and language into a query, and `adDraftPage` reads them back and looks the
 * subject up in the reader's own workspace. Nothing is stored, so the query is all that the page
 * knows of the draft. A request without a subject gets the general page of the ads site.
 */
import { ADS_HANDOFF_PATH } from '#core/config/family-links.ts'
import { PRODUCT_ORIGIN, SHOP_DESK_ORIGIN } from '#core/config/hosts.ts'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { formatMoney } from '#locale/numbers.ts'
import { html, plainPage } from '#service/http/plain-page.ts'
import { findPost } from '#service/posts/posts.ts'
import { cards } from '#service/products/cards.ts'
import { copies } from '#service/sandbox/copies.ts'
import type { WorkspaceId } from '#service/store/owner.ts'
import { neighbourPage } from './neighbour-page.ts'

/** What an ad is for: a post (or an `ig_` id), a product card, or a signal or other subject by its title. */
type AdSubject = { boostPostId: string } | { urun: string } | { signal: string }

const DEFAULT_AD_BUDGET_TL = 150

const TEXTS = defineTexts({
  tr: {
    kicker: 'Deneme ortamı (sandbox): bu sayfa reklam ürünü Sonvel’in yerini tutar.',
    title: 'Reklam taslağı',
    gone: 'Reklamı yapılacak gönderi ya da ürün bulunamadı',
    boostPostId: 'Gönderi',
    urun: 'Ürün',
    signal: 'Konu',
    budget: 'Bütçe',
    state: 'Durum',
    paused: 'duraklatıldı',
    free: 'Hiçbir reklam yayınlanmaz, hiçbir harcama yapılmaz.',
    product: 'Pelora’ya dön',
    shopDesk: 'Ardena’ya dön',
  },
  en: {
    kicker: 'Sandbox: this page stands in for Sonvel, the ads product.',
    title: 'Ad draft',
    gone: 'The post or product to advertise was not found',
    boostPostId: 'Post',
    urun: 'Product',
    signal: 'Subject',
    budget: 'Budget',
    state: 'State',
    paused: 'not running',
    free: 'No ad is shown and nothing is spent.',
    product: 'Back to Pelora',
    shopDesk: 'Back to Ardena',
  },
})

/**
 * Keyed by the query's own names. `undefined` means that the subject does not exist in this shop;
 * a signal has no record, so its title is taken as it comes, up to 200 characters.
 */
const NAMES = {
  // An id such as `ig_42` names the copy `42` rather than a post.
  boostPostId: (shop: WorkspaceId, id: string) =>
    id.startsWith('ig_') ? copies.get(shop, id.slice(3))?.title : findPost(shop, id)?.productName,
  urun: (shop: WorkspaceId, id: string) => cards.get(shop, id)?.name,
  signal: (_shop: WorkspaceId, title: string) => title.slice(0, 200),
}

/** A path on either site that leads to the draft's page. */
export function adDraftPath(subject: AdSubject, locale: Locale, budget = DEFAULT_AD_BUDGET_TL): string {
  // The subject's single key becomes the query's name: `{ signal: 'Bayram' }` gives
  // `?signal=Bayram&budget=150&lang=tr`.
  return `${ADS_HANDOFF_PATH}?${new URLSearchParams({ ...subject, budget: String(budget), lang: locale })}`
}

export function adDraftPage(workspaceId: WorkspaceId, url: URL, locale: Locale): Response {
  const query = url.searchParams
  // If a query carries several subjects, the first in this order wins.
  const kind = (['boostPostId', 'urun', 'signal'] as const).find((name) => query.has(name))
  if (!kind) return neighbourPage('ads', url, locale)

  const texts = TEXTS[locale]
  const name = NAMES[kind](workspaceId, query.get(kind) ?? '')
  // An empty name still counts as found and is shown as a dash; only a missing one leads to the
  // 404.
  const isFound = typeof name === 'string'
  // Whole amounts from 1 to 9999999 pass. `0`, `012`, `12.5` or no budget at all fall back to 150.
  const budget = Number(/^[1-9]\d{0,6}$/.exec(query.get('budget') ?? '')?.[0] ?? DEFAULT_AD_BUDGET_TL)
  const draft = html`<p>${texts[kind]}: <b>${name || '—'}</b></p>
    <p>${texts.budget}: <b>${formatMoney(budget, locale)}</b></p>
    <p>${texts.state}: <b>PAUSED</b> (${texts.paused})</p>`
  return plainPage({
    locale,
    kicker: texts.kicker,
    title: isFound ? texts.title : texts.gone,
    status: isFound ? 200 : 404,
    body: html`${isFound && draft}
      <p class="soft">${texts.free}</p>
      <a class="button filled" href="${PRODUCT_ORIGIN}/bugun">${texts.product}</a>
      <a class="button" href="${SHOP_DESK_ORIGIN}/bugun">${texts.shopDesk}</a>`,
  })
}
