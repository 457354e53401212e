/*
 * Builds the list of commands for the palette and searches it. Pages come from the navigation, and
 * the commands around them are written out here with addresses, outside links or a function to
 * run. paletteEntries reads the state of the N shortcut at the time of the call, so the list has
 * to be built again after a switch. searchPalette looks at titles first and turns to the extra
 * words of an entry only when no title fits.
 */
import {
  Download,
  Keyboard,
  KeyRound,
  Layers,
  type LucideIcon,
  Megaphone,
  Package,
  Plus,
  ShieldCheck,
  Sparkles,
  UserX,
} from 'lucide-react'
import { SETTINGS_WORDS } from '#accounts/settings/rows.ts'
import { allNavItems } from '#app/shell/navigation/nav-items.ts'
import type { Desk } from '#core/config/desk.ts'
import { ADS_HANDOFF_PATH, PRODUCT_TODAY_URL, SHOP_DESK_TODAY_URL } from '#core/config/family-links.ts'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { plainLetters } from '#locale/letters.ts'
import { searchFor } from '#locale/search.ts'
import { pathIn } from '#site/meta/paths.ts'
import { keyN, switchKeyN } from './key-n.ts'

/** `to` is opened inside the application, `href` as a new document. */
export type PaletteEntry = { title: string; hint: string; icon: LucideIcon; words?: string } & (
  | { to: string }
  | { href: string }
  | { run: () => void }
)

const TEXTS = defineTexts({
  tr: {
    newPost: 'Yeni gönderi oluştur',
    newProduct: 'Yeni ürün ekle',
    plan: 'Haftamı planla',
    ai: 'Yapay zekâ',
    page: 'Sayfa',
    product: 'Ürün',
    keyOff: 'N kısayolunu kapat',
    keyOn: 'N kısayolunu aç',
    shortcut: 'Klavye',
    account: 'Hesap',
    password: 'Şifreyi yenile',
    download: 'Verilerimi indir',
    deletion: 'Hesabı sil',
    privacy: 'Gizlilik, çerez ve KVKK',
  },
  en: {
    newPost: 'New post',
    newProduct: 'Add new product',
    plan: 'Plan my week',
    ai: 'AI',
    page: 'Page',
    product: 'Product',
    keyOff: 'Turn off the N shortcut',
    keyOn: 'Turn on the N shortcut',
    shortcut: 'Keyboard',
    account: 'Account',
    password: 'Change password',
    download: 'Download my data',
    deletion: 'Delete account',
    privacy: 'Privacy, cookies and KVKK',
  },
})

/**
 * The key is the desk on which the palette is open, the value the site to go over to.
 */
const OTHER_SITE = {
  pelora: { title: 'Ardena', href: SHOP_DESK_TODAY_URL },
  tarvik: { title: 'Pelora', href: PRODUCT_TODAY_URL },
}

export function paletteEntries(desk: Desk, locale: Locale): PaletteEntry[] {
  const texts = TEXTS[locale]
  const hasKeyN = keyN.get()
  // The command for a new post already stands first in the list. In English both have the title
  // "New post", which would show twice, and the palette uses titles as React keys, so they must
  // differ.
  const pages = allNavItems(desk).filter((item) => item.to !== '/create')
  // Filtering keeps this order, and the palette marks the first match, so an earlier entry is the
  // one Enter takes.
  return [
    { title: texts.newPost, to: '/create', hint: hasKeyN ? 'N' : texts.page, icon: Plus },
    { title: texts.plan, to: '/calendar?planla=1', hint: texts.ai, icon: Sparkles },
    ...pages.map((page) => ({
      title: page[locale],
      to: pathIn(locale, page.to),
      hint: texts.page,
      icon: page.icon,
      words: page.to === '/settings' ? SETTINGS_WORDS : undefined,
    })),
    { title: texts.newProduct, to: '/create?newCard=true', hint: texts.page, icon: Package },
    { title: texts.password, to: '/account#cihazlar', hint: texts.account, icon: KeyRound },
    { title: texts.download, to: '/account#cihazlar', hint: texts.account, icon: Download },
    { title: texts.deletion, to: '/account#hesabi-sil', hint: texts.account, icon: UserX },
    { title: texts.privacy, to: '/settings#gizlilik', hint: texts.account, icon: ShieldCheck },
    { ...OTHER_SITE[desk], hint: texts.product, icon: Layers },
    { title: 'Sonvel', href: ADS_HANDOFF_PATH, hint: texts.product, icon: Megaphone },
    {
      title: hasKeyN ? texts.keyOff : texts.keyOn,
      run: switchKeyN,
      hint: texts.shortcut,
      icon: Keyboard,
    },
  ]
}

/** Where no title has what was typed, the page that holds it is offered. */
export function searchPalette(entries: PaletteEntry[], search: string): PaletteEntry[] {
  const isFound = searchFor(search)
  const titled = entries.filter(({ title }) => isFound(title))
  // Each typed word is looked for by itself, in any order: "hesap sifre" becomes the two
  // beginnings hesap and sifre.
  const beginnings = plainLetters(search).trim().split(/\s+/)
  // The space put before both sides ties a match to the beginning of a word. An entry without
  // words of its own has nothing that a typed word could match.
  const isOnPage = ({ words = '' }: PaletteEntry) =>
    beginnings.every((beginning) => plainLetters(` ${words}`).includes(` ${beginning}`))
  // One fitting title is enough to leave the words out: "sifre" gives only the password command,
  // while "hesap sifre" fits no title and leads to the settings page through its words.
  return titled.length > 0 ? titled : entries.filter(isOnPage)
}
