/*
 * Offers the visitor of a bio page the ways to reach the shop: ordering on WhatsApp, calling,
 * Instagram and directions. Each way is an entry with its address, and one whose address is empty
 * gets no button. A press is reported with the page's slug and the kind of way while the link
 * opens as usual.
 */
import { Camera, MessageCircle, Navigation, Phone } from 'lucide-react'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { useLocale } from '#locale/use-locale.ts'
import type { BioPageData } from './bio-page.ts'
import {
  instagramLink,
  mapsSearchLink,
  telLink,
  whatsappOrderLink,
  whatsappOrderText,
  withRefSuffix,
} from './contact-links.ts'
import { sendBioClick } from './send-bio-click.ts'

const TEXTS = defineTexts({
  tr: { whatsapp: 'WhatsApp ile sipariş ver', phone: 'Ara', maps: 'Yol tarifi' },
  en: { whatsapp: 'Order on WhatsApp', phone: 'Call', maps: 'Directions' },
})

export function BioButtons({ page, refCode }: { page: BioPageData; refCode: string | null }) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  // The visitor's code travels inside the prefilled message, which is the only one of the four
  // links that carries it.
  const orderLink = whatsappOrderLink(page.whatsapp, withRefSuffix(whatsappOrderText(locale), refCode))
  // Only an explicit false drops the directions. A page that leaves hasAddress undefined keeps
  // them, provided its place yields a link.
  const mapsLink = page.hasAddress === false ? '' : mapsSearchLink(page.place)
  // The array's order is the order on the page. The literal kinds serve as React keys and as the
  // names reported on a press, so each must stay unique.
  const ways = [
    { kind: 'whatsapp', Icon: MessageCircle, label: texts.whatsapp, href: orderLink },
    { kind: 'phone', Icon: Phone, label: texts.phone, href: telLink(page.phone) },
    { kind: 'instagram', Icon: Camera, label: `@${page.instagram}`, href: instagramLink(page.instagram) },
    { kind: 'maps', Icon: Navigation, label: texts.maps, href: mapsLink },
  ] as const

  return (
    <div className="mt-4 flex flex-wrap gap-2 empty:hidden">
      {ways
        .filter(({ href }) => href)
        .map(({ kind, Icon, label, href }) => (
          <Button
            key={kind}
            asChild
            {...(kind === 'whatsapp'
              ? { size: 'lg', className: 'w-full' }
              : { variant: 'outline', className: 'grow gap-1.5 px-2.5 text-small' })}
          >
            <a
              href={href}
              // A number is dialled from here; in Safari its tab would stay empty.
              target={kind === 'phone' ? undefined : '_blank'}
              rel="noopener noreferrer"
              onClick={() => sendBioClick(page.slug, kind)}
            >
              <Icon />
              {label}
            </a>
          </Button>
        ))}
    </div>
  )
}
