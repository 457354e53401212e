/*
 * Builds the tool cards for one language. The catalogue gives the name, description and slug of
 * the own tools, to which an icon and a path are added; the maker's two tools take their wording
 * from the table here.
 */
import { Hash, type LucideIcon, QrCode, Ruler, Scissors } from 'lucide-react'
import { MAKER_SITE_ORIGIN } from '#core/config/hosts.ts'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { toolPath } from '#guides/catalog/slugs.ts'
import { toolsIn } from '#guides/catalog/tools.ts'

export interface ToolCardContent {
  Icon: LucideIcon
  /**
   * The badge names its own language because it can differ from the card's.
   */
  badge: { text: string; lang: Locale }
  name: string
  description: string
  href: string
}

/**
 * Keyed by the catalogue's tool ids, so a tool added there needs its icon here.
 */
const ICONS = { resizer: Ruler, hashtags: Hash }

/**
 * `qrBadge` stands beside `qr`, not inside it, because `qr` is spread into a card whose `badge` is
 * an object.
 */
const MAKER_TOOLS = defineTexts({
  tr: {
    remover: {
      name: 'Arka Plan Kaldırma',
      description:
        'Fotoğraflarının ve ürünlerinin arka planını yapay zekayla saniyeler içinde kaldır. Ücretsizdir, tarayıcında çalışır; dosyan cihazından çıkmaz.',
    },
    qrBadge: 'Vektör / SVG',
    qr: {
      name: 'QR Kod Oluşturucu',
      description:
        'Web siten, WhatsApp, Wi-Fi ve kartvizitin için logolu, renkli, yüksek çözünürlüklü QR kodlar hazırla; SVG ve PNG olarak indir.',
    },
  },
  en: {
    remover: {
      name: 'Background Remover',
      description:
        'Remove the background of photos and products with AI, in seconds. It is free, runs in your browser, and the file never leaves your device.',
    },
    qrBadge: 'Vector / SVG',
    qr: {
      name: 'QR Code Generator',
      description:
        'Make scannable QR codes of your own, with your logo, dot style and colours, and download them as SVG or PNG.',
    },
  },
})

/** Our own tools, then the two that live on the maker's main site. */
export function toolCards(lang: Locale): ToolCardContent[] {
  const { remover, qr, qrBadge } = MAKER_TOOLS[lang]
  const own = toolsIn(lang).map(({ id, slug, name, description }): ToolCardContent => ({
    name,
    description,
    Icon: ICONS[id],
    badge: { text: 'Ücretsiz', lang: 'tr' },
    href: toolPath(slug, lang),
  }))
  // The order here is the order of the cards. Own links follow `lang` through `toolPath`, while
  // the maker's two addresses are the same for both languages.
  return [
    ...own,
    {
      ...remover,
      Icon: Scissors,
      badge: { text: 'AI Destekli', lang: 'tr' },
      href: `${MAKER_SITE_ORIGIN}/araclar/arka-plan-kaldir`,
    },
    { ...qr, Icon: QrCode, badge: { text: qrBadge, lang }, href: `${MAKER_SITE_ORIGIN}/araclar/qr-kod` },
  ]
}
