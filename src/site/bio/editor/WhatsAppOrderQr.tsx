import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { qrSvg } from '#core/ui/qr-code.ts'
import { qrImageSource } from '#core/ui/qr-image.ts'
import { useLocale } from '#locale/use-locale.ts'
import { whatsappOrderLink, whatsappOrderText } from '#site/bio/contact-links.ts'

const TEXTS = defineTexts({
  tr: {
    about: "WhatsApp sipariş QR'ı: tezgâha ya da pakete bas, okutan sana sipariş yazar.",
    code: 'QR kod',
    download: "QR'ı indir",
  },
  en: {
    about: 'WhatsApp order QR: print it for the counter or the package.',
    code: 'QR code',
    download: 'Download QR',
  },
})

const SIDE = 160

/** Nothing for a number that WhatsApp could not open. */
export function WhatsAppOrderQr({ number }: { number: string }) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  const link = whatsappOrderLink(number, whatsappOrderText(locale))
  if (!link) return null
  const picture = qrImageSource(qrSvg(link, SIDE))

  return (
    <div className="flex flex-wrap items-center gap-x-4 gap-y-2 border-t pt-5">
      <img src={picture} alt={texts.code} width={SIDE} height={SIDE} className="rounded-thumb" />
      <div className="flex-[1_1_8rem]">
        <p className="text-small">{texts.about}</p>
        <Button asChild variant="ghost">
          <a href={picture} download="whatsapp-siparis-qr.svg">
            {texts.download}
          </a>
        </Button>
      </div>
    </div>
  )
}
