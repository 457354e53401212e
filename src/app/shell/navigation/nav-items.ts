/*
 * Describes the navigation of the two desks as data and finds out which entry a path belongs to.
 * Most pages are constants that the sidebar, the tab bar and the list of further pages share, so a
 * changed name, icon or address reaches each menu that uses the constant. allNavItems joins a
 * desk's sidebar and the further pages into one list, which the command palette offers and
 * currentNavItem searches. Both that search and isMoreTabActive rest on the matching rule in
 * isNavItemActive. The order of the lists counts, as the first match wins.
 */
import {
  BookOpen,
  CalendarDays,
  ChartNoAxesColumn,
  Images,
  Layers,
  LayoutTemplate,
  Lightbulb,
  Link,
  ListChecks,
  type LucideIcon,
  Megaphone,
  MessageCircle,
  Package,
  Plug,
  Plus,
  ReceiptText,
  Reply,
  Settings,
  Store,
  TrendingUp,
  User,
  Users,
  Wrench,
  Zap,
} from 'lucide-react'
import type { Desk } from '#core/config/desk.ts'
import type { Bilingual } from '#core/config/locale.ts'
import type { TourStep } from '#locale/tour/tour-store.ts'
import { pathIn } from '#site/meta/paths.ts'

export interface NavItem extends Bilingual {
  to: string
  icon: LucideIcon
  /** The tab bar's centre entry. */
  raised?: boolean
}

export const entry = (to: string, tr: string, en: string, icon: LucideIcon): NavItem => ({ to, tr, en, icon })

const TODAY = entry('/bugun', 'Bugün', 'Today', Store)
export const CALENDAR = entry('/calendar', 'Takvim', 'Calendar', CalendarDays)
export const MESSAGES = entry('/mesajlar', 'Mesajlar', 'Messages', MessageCircle)
const PRODUCTS = entry('/urunler', 'Ürünler', 'Products', Package)
const ORDERS = entry('/siparisler', 'Siparişler', 'Orders', ReceiptText)
export const POSTS = entry('/posts', 'Gönderiler', 'Posts', Images)
export const GROWTH = entry('/buyume', 'Büyüme', 'Growth', TrendingUp)
export const ASSISTANT = entry('/chat', 'Asistan', 'Assistant', Lightbulb)
export const CUSTOMERS = entry('/musteriler', 'Müşteriler', 'Customers', User)
export const AUTO_REPLIES = entry('/otoyanit', 'Otomatik yanıtlar', 'Auto replies', Reply)
export const SETUP_GUIDE = entry('/kurulum', 'Kurulum rehberi', 'Setup guide', ListChecks)
export const BIO = entry('/bio', 'Bio sayfası', 'Bio page', Link)
export const CAMPAIGNS = entry('/kampanyalar', 'Kampanyalar', 'Campaigns', Megaphone)
export const AUTOMATION = entry('/otomasyon', 'Otomasyon', 'Automation', Zap)
export const COLLECTIONS = entry('/koleksiyonlar', 'Koleksiyonlar', 'Collections', Layers)
export const COMMUNITY = entry('/topluluk', 'Topluluk', 'Community', Users)
export const SHOP_CIRCLE = entry('/topluluk', 'Esnaf Topluluğu', 'Shop circle', Users)
const ACCOUNTS = entry('/connect', 'Bağlı hesaplar', 'Accounts', Plug)
const SETTINGS = entry('/settings', 'Ayarlar', 'Settings', Settings)
/**
 * Not part of allNavItems: a lookup of /create finds the entry in EXTRA_NAV_PAGES instead, with
 * the name "New post" and not "Share".
 */
const SHARE = { ...entry('/create', 'Paylaş', 'Share', Plus), raised: true }

/**
 * The order of the groups and of the entries in them carries over into allNavItems, and so into
 * the palette.
 */
export const SIDEBAR_NAV: Record<Desk, Record<'main' | 'own' | 'account', NavItem[]>> = {
  pelora: {
    main: [TODAY, CALENDAR, MESSAGES, CUSTOMERS, entry('/analiz', 'Analiz', 'Insights', ChartNoAxesColumn)],
    own: [
      POSTS,
      CAMPAIGNS,
      GROWTH,
      ASSISTANT,
      entry('/araclar', 'Esnaf araçları', 'Tools', Wrench),
      BIO,
      entry('/sablonlar', 'Şablonlar', 'Templates', LayoutTemplate),
    ],
    account: [ACCOUNTS, AUTO_REPLIES, entry('/ekip', 'Ekip ve onay', 'Team', Users), SETTINGS, SETUP_GUIDE],
  },
  tarvik: {
    main: [TODAY, PRODUCTS, ORDERS, MESSAGES, CALENDAR],
    own: [AUTOMATION, COLLECTIONS, POSTS, SHOP_CIRCLE, ASSISTANT, BIO],
    account: [ACCOUNTS, SETTINGS],
  },
}

/** Not in the sidebar: they have a name in the breadcrumb and an entry in the palette. */
const EXTRA_NAV_PAGES = [
  entry('/create', 'Yeni gönderi', 'New post', Plus),
  COMMUNITY,
  entry('/giydirme', 'Giydirme', 'Try-on', Users),
  entry('/rehber', 'Rehber', 'Guides', BookOpen),
  entry('/profil', 'Profil', 'Profile', User),
  entry('/account', 'Hesap', 'Account', User),
]

/**
 * The copy of ORDERS has a shorter Turkish name for the tab; the spread leaves the shared
 * constant, and with it the sidebar, as it is.
 */
export const TAB_BAR: Record<Desk, NavItem[]> = {
  pelora: [TODAY, CALENDAR, SHARE, MESSAGES],
  tarvik: [TODAY, PRODUCTS, SHARE, { ...ORDERS, tr: 'Sipariş' }],
}

/**
 * One list for both desks, so it also names pages that are a tab on one of them, such as /calendar
 * on pelora. isMoreTabActive sorts those out.
 */
const MORE_TAB_PAGES = [
  '/profil',
  '/settings',
  '/connect',
  '/posts',
  '/chat',
  '/analiz',
  '/bio',
  '/buyume',
  '/musteriler',
  '/otoyanit',
  '/kampanyalar',
  '/topluluk',
  '/otomasyon',
  '/koleksiyonlar',
  '/calendar',
  '/mesajlar',
  '/giydirme',
  '/araclar',
  '/kurulum',
  '/gizlilik',
  '/rehber',
  '/iletisim',
  '/indir',
]

const TOUR_TARGETS: Record<string, TourStep> = {
  '/connect': 'connect',
  '/create': 'share',
  '/posts': 'discover',
  '/chat': 'assistant',
  '/settings': 'settings',
}

/** The `data-tour` by which the tour finds the entry that leads here. */
export function tourMarkOf(to: string): string | undefined {
  // For example, /posts gives nav-discover. An address without a step gives undefined.
  return TOUR_TARGETS[to] && `nav-${TOUR_TARGETS[to]}`
}

export function allNavItems(desk: Desk): NavItem[] {
  return [...Object.values(SIDEBAR_NAV[desk]).flat(), ...EXTRA_NAV_PAGES]
}

function isNavItemActive(path: string, to: string): boolean {
  // The root path shows no page name of its own and counts as Today; no other entry is active
  // there.
  if (path === '/') return to === TODAY.to
  // An entry is matched by its own address and by the one pathIn gives for English. The slash
  // keeps the match to whole segments: /posts/12 belongs to /posts, /postscript does not.
  return [to, pathIn('en', to)].some((page) => path === page || path.startsWith(`${page}/`))
}

/**
 * The desk's own list is searched first, so its names win: /topluluk is "Shop circle" on tarvik,
 * from the sidebar, and "Community" on pelora. A path that no entry matches gives undefined.
 */
export function currentNavItem(path: string, desk: Desk): NavItem | undefined {
  // Each site also opens the pages that only the other one has in its menus.
  const items = ([desk, 'pelora', 'tarvik'] as const).flatMap((each) => allNavItems(each))
  return items.find((item) => isNavItemActive(path, item.to))
}

export function isMoreTabActive(path: string, desk: Desk): boolean {
  // A tab that is itself active rules out the More tab. So /calendar gives false on pelora, where
  // it is a tab, and goes on to the list below on tarvik, where it is not.
  if (TAB_BAR[desk].some((tab) => isNavItemActive(path, tab.to))) return false
  return MORE_TAB_PAGES.some((page) => isNavItemActive(path, page))
}
