/*
 * Holds the apps that `AppsMenuItems` draws, in the order of the menu. Names and descriptions
 * stand here in both languages and don't pass through `translateSiteLabel`.
 */
import { Camera, type LucideIcon, Megaphone, Palette, Search, Store } from 'lucide-react'
import { FAMILY_HOMES, type FamilyProductKey } from '#site/chrome/site-links.ts'

interface FamilyApp {
  /**
   * Compared with the current site to mark its link, and never shown: the entry with `tarvik`
   * reads Ardena. Left out for Lodran and Mirsel, which `FamilyProductKey` doesn't contain.
   */
  key?: FamilyProductKey
  label: string
  en: string
  /**
   * Also the React key of the menu link, so no two entries may share an address.
   */
  href: string
  /**
   * The component itself, not an element, since the menu renders it as `<app.icon />`.
   */
  icon: LucideIcon
  desc: string
  descEn: string
}

export const FAMILY_APPS: FamilyApp[] = [
  {
    label: 'Lodran',
    en: 'Lodran',
    href: FAMILY_HOMES.lodran,
    icon: Palette,
    desc: 'Logonu, renklerini ve marka materyallerini tek yerde yönet.',
    descEn: 'Manage your logo, colours and brand materials in one place.',
  },
  {
    key: 'pelora',
    label: 'Pelora',
    en: 'Pelora',
    href: FAMILY_HOMES.pelora,
    icon: Camera,
    desc: 'Görselden gönderi metni, takvim ve planlı paylaşım.',
    descEn: 'Caption from the photo, calendar and scheduled posts.',
  },
  {
    key: 'tarvik',
    label: 'Ardena',
    en: 'Ardena',
    href: FAMILY_HOMES.tarvik,
    icon: Store,
    desc: 'Görseli bağlı e-ticaret sitene ürün olarak yaz.',
    descEn: 'Write the product photo to a connected store.',
  },
  {
    key: 'sonvel',
    label: 'Sonvel',
    en: 'Sonvel',
    href: FAMILY_HOMES.sonvel,
    icon: Megaphone,
    desc: 'Instagram ve Google reklamı; onayın olmadan harcama yok.',
    descEn: 'Instagram and Google ads; nothing is spent until you approve.',
  },
  {
    label: 'Mirsel',
    en: 'Mirsel',
    href: FAMILY_HOMES.mirsel,
    icon: Search,
    desc: 'Siteni ücretsiz tara: teknik sorunlar, skor ve düzeltme önerileri.',
    descEn: 'Scan your site for free: technical issues, score and fix suggestions.',
  },
]
