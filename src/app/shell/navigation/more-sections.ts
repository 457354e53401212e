/*
 * Holds the rows of the phone's "More" sheet for each desk. Rows are made by `entry`, or by
 * `setting` and `outside`, which wrap it and add the fields a sheet row has beyond a navigation
 * item. Rows used in more than one place are constants, so a change to one shows wherever it is
 * listed. The order of the arrays is the order on screen, and the very first row takes the focus
 * when the sheet opens.
 */
import {
  Camera,
  ChartNoAxesColumn,
  CircleHelp,
  CircleUser,
  Gauge,
  Hash,
  Layers,
  LayoutTemplate,
  Link,
  Mail,
  Megaphone,
  Package,
  Plug,
  ShieldCheck,
  Smartphone,
  Sun,
  Users,
  Wrench,
} from 'lucide-react'
import type { Desk } from '#core/config/desk.ts'
import { ADS_SIBLING_TODAY_URL, PRODUCT_TODAY_URL, SHOP_DESK_TODAY_URL } from '#core/config/family-links.ts'
import type { Bilingual } from '#core/config/locale.ts'
import {
  ASSISTANT,
  AUTO_REPLIES,
  AUTOMATION,
  BIO,
  CALENDAR,
  CAMPAIGNS,
  COLLECTIONS,
  COMMUNITY,
  CUSTOMERS,
  entry,
  GROWTH,
  type NavItem,
  MESSAGES,
  POSTS,
  SETUP_GUIDE,
  SHOP_CIRCLE,
} from './nav-items.ts'

/**
 * Set one of the two fields at most: the sheet draws a row with `href` as a plain anchor to its
 * path and does not add the `hash`.
 */
export interface MoreSheetRow extends NavItem {
  /** A part of the page, without "#". */
  hash?: string
  /** It leaves the site. */
  href?: boolean
}

/**
 * The sheet uses the Turkish names as React keys, so they must differ between the sections of a
 * desk and between the rows of a section.
 */
interface MoreSheetSection extends Bilingual {
  rows: MoreSheetRow[]
}

/**
 * It borrows the signature of `entry`, but the first argument is a hash, not a path:
 * `setting('ekip', …)` gives a row with `to` "/settings" and `hash` "ekip", which opens
 * `/settings#ekip`.
 */
const setting: typeof entry = (hash, ...rest) => ({ ...entry('/settings', ...rest), hash })
/**
 * Takes the same arguments as `entry`. It also serves a plain path, `/gizlilik`, which then loads
 * as a full page instead of through the router.
 */
const outside: typeof entry = (...row) => ({ ...entry(...row), href: true })

const PROFILE = entry('/profil', 'Profil ve işletme', 'Profile and business', CircleUser)
const ACCOUNTS = entry('/connect', 'Bağlı hesaplar', 'Connected accounts', Plug)
const FREE_TOOLS = entry('/araclar', 'Ücretsiz araçlar', 'Free tools', Wrench)
const GUIDES = entry('/rehber', 'Rehber ve SSS', 'Guides and FAQ', CircleHelp)
const CONTACT = entry('/iletisim', 'İletişim', 'Contact', Mail)
const MOBILE_APP = entry('/indir', 'Mobil uygulama', 'Mobile app', Smartphone)
const ADS = outside(ADS_SIBLING_TODAY_URL, 'Sonvel reklam paneli', 'Sonvel panel', Megaphone)

/**
 * The same object stands in both desks' lists, so an edit here changes both.
 */
const SETTINGS: MoreSheetSection = {
  tr: 'Ayarlar',
  en: 'Settings',
  rows: [
    setting('gorunum', 'Görünüm, dil, bildirim', 'Appearance, language, notifications', Sun),
    outside('/gizlilik', 'Gizlilik, çerez, veri silme', 'Privacy, cookies, data deletion', ShieldCheck),
  ],
}

/**
 * The `Record` type makes a desk without a list a compile error. The lists differ on purpose of
 * place: the calendar is listed for `tarvik` alone, and the bio page is a part of the settings for
 * `pelora` but the shared `BIO` entry for `tarvik`. The last section of each leads to the other
 * desk's site.
 */
export const MORE_SHEET_SECTIONS: Record<Desk, MoreSheetSection[]> = {
  pelora: [
    { tr: 'Hesap', en: 'Account', rows: [PROFILE, setting('ekip', 'Ekip', 'Team', Users), ACCOUNTS] },
    {
      tr: 'İçerik',
      en: 'Content',
      rows: [
        POSTS,
        ASSISTANT,
        entry('/create', 'Hazır şablonlar', 'Templates', LayoutTemplate),
        setting('etiket', 'Etiket setleri ve marka sesi', 'Hashtag sets and brand voice', Hash),
        entry('/analiz', 'İstatistik ve aylık özet', 'Stats and monthly summary', ChartNoAxesColumn),
        GROWTH,
        CUSTOMERS,
        AUTO_REPLIES,
        setting('bio', 'Bio link sayfası', 'Bio link page', Link),
        CAMPAIGNS,
        COMMUNITY,
        AUTOMATION,
      ],
    },
    {
      tr: 'Araçlar',
      en: 'Tools',
      rows: [
        entry('/giydirme', 'Çek-Söyle-Sat · Pelora Ayna', 'Snap-Say-Sell · Pelora Mirror', Camera),
        setting('skor', 'Vuzav Eveva', 'Shop score', Gauge),
        FREE_TOOLS,
      ],
    },
    SETTINGS,
    { tr: 'Yardım', en: 'Help', rows: [SETUP_GUIDE, GUIDES, CONTACT, MOBILE_APP] },
    {
      tr: 'Diğer siteler',
      en: 'Other sites',
      rows: [outside(SHOP_DESK_TODAY_URL, 'Ardena', 'Ardena', Layers), ADS],
    },
  ],
  tarvik: [
    {
      tr: 'Dükkan',
      en: 'Shop',
      rows: [
        CALENDAR,
        COLLECTIONS,
        AUTOMATION,
        entry('/otomasyon', 'Stok / katalog', 'Stock / catalog', Package),
        BIO,
      ],
    },
    {
      tr: 'Topluluk ve yardımcı',
      en: 'Community and helpers',
      rows: [SHOP_CIRCLE, ASSISTANT, POSTS, FREE_TOOLS, GUIDES],
    },
    {
      tr: 'Hesap',
      en: 'Account',
      rows: [PROFILE, MESSAGES, ACCOUNTS],
    },
    SETTINGS,
    { tr: 'Yardım', en: 'Help', rows: [CONTACT, MOBILE_APP] },
    {
      tr: 'Diğer siteler',
      en: 'Other sites',
      rows: [outside(PRODUCT_TODAY_URL, 'Pelora', 'Pelora', Layers), ADS],
    },
  ],
}
