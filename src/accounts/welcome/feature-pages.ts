/*
 * Builds the welcome's pages as plain data for the components to draw. The product's pages are
 * kept as keys and icons and get their words from the dictionary, while the shop desk's single
 * page keeps its words in both languages beside the icons. Both builders return the same shape, so
 * the drawing code needs no case for either.
 */
import {
  Bell,
  CalendarDays,
  ChartColumn,
  CircleDot,
  Compass,
  Layers,
  LayoutTemplate,
  type LucideIcon,
  MessageCircle,
  MessagesSquare,
  Package,
  ReceiptText,
  Send,
  Smartphone,
  Sparkles,
  Store,
  Tag,
  Users,
  Workflow,
} from 'lucide-react'
import { DESK_NAMES } from '#core/config/desk.ts'
import type { Locale } from '#core/config/locale.ts'
import type { DictionaryKey } from '#locale/dictionary/dictionary.ts'
import { WELCOME_TEXTS } from './welcome-texts.ts'

/**
 * Labels must differ between pages and titles within a page, because they serve as React keys. The
 * label is also the accessible name of the page's dot.
 */
export interface FeaturePage {
  label: string
  title: string
  rows: { icon: LucideIcon; title: string; text: string }[]
}

/**
 * The literal types let the composed keys be checked against the dictionary. Page 'p1' needs
 * 'welcome.p1' and 'welcome.p1Title', and row 'ai' needs 'welcome.ai' and 'welcome.aiBody'.
 */
const WELCOME_PAGES = [
  {
    key: 'p1',
    rows: [
      ['ai', Sparkles],
      ['multi', Send],
      ['layout', LayoutTemplate],
      ['plan', CalendarDays],
      ['card', Tag],
    ],
  },
  {
    key: 'p2',
    rows: [
      ['assistant', MessagesSquare],
      ['explore', Compass],
      ['comments', MessageCircle],
      ['insights', ChartColumn],
      ['status', CircleDot],
    ],
  },
  {
    key: 'p3',
    rows: [
      ['team', Users],
      ['community', Store],
      ['notify', Bell],
      ['android', Smartphone],
    ],
  },
] as const

/**
 * A row needs its words under each locale, since they are picked by the locale's code.
 */
const SHOP_DESK_WELCOME_ROWS = [
  {
    icon: Package,
    tr: { title: 'Ürünler', text: 'Kataloğunu bağla ya da ürün fotoğrafı ekle.' },
    en: { title: 'Products', text: 'Connect your catalog or add a product photo.' },
  },
  {
    icon: Send,
    tr: { title: 'Ürün paylaş', text: 'Fotoğraftan metin hazırlanır; sen onaylarsın.' },
    en: { title: 'Share a product', text: 'A caption is written from the photo; you approve it.' },
  },
  {
    icon: Layers,
    tr: { title: 'Koleksiyonlar', text: 'Ürünleri grupla, haftayı planla.' },
    en: { title: 'Collections', text: 'Group products and plan the week.' },
  },
  {
    icon: ReceiptText,
    tr: { title: 'Siparişler', text: 'Bağlı mağazanın siparişlerini tek listede gör.' },
    en: { title: 'Orders', text: "See your connected store's orders in one list." },
  },
  {
    icon: Workflow,
    tr: { title: 'Otomasyon', text: 'Tekrarlayan işler taslak olarak gelir; onayın olmadan paylaşılmaz.' },
    en: { title: 'Automation', text: 'Repeating jobs arrive as drafts; nothing posts without you.' },
  },
]

export function productPages(t: (key: DictionaryKey) => string): FeaturePage[] {
  return WELCOME_PAGES.map(({ key, rows }) => ({
    label: t(`welcome.${key}`),
    title: t(`welcome.${key}Title`),
    rows: rows.map(([row, icon]) => ({ icon, title: t(`welcome.${row}`), text: t(`welcome.${row}Body`) })),
  }))
}

export function shopDeskPages(locale: Locale): FeaturePage[] {
  // Lifts the words of one locale up beside the icon: in English the first row becomes { icon:
  // Package, title: 'Products', text: 'Connect your catalog or add a product photo.' }.
  const rows = SHOP_DESK_WELCOME_ROWS.map((row) => ({ icon: row.icon, ...row[locale] }))
  return [{ label: DESK_NAMES.tarvik, title: WELCOME_TEXTS[locale].shopDeskHello, rows }]
}
