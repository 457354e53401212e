/*
 * Turns the answer to an approval into notices and links. Each target is looked at on its own, so
 * a saved product can stand beside a failed draft, and a target that the answer leaves out shows
 * nothing.
 */
import { bringIntoView } from '#core/browser/bring-into-view.ts'
import { defineTexts } from '#core/config/locale.ts'
import { safeHref } from '#core/config/safe-href.ts'
import { qrImageSource } from '#core/ui/qr-image.ts'
import { Notice } from '#core/ui/status/Notice.tsx'
import { formatDayTime } from '#locale/dates.ts'
import { translateServerMessage } from '#locale/server-messages.ts'
import { useLocale } from '#locale/use-locale.ts'
import type { SnapApproveResult } from './snap-draft.ts'

const TEXTS = defineTexts({
  tr: {
    card: 'Ardena ürünü kaydedildi.',
    // Takes a date that is already written out in the person's language.
    draft: (date: string) => `Pelora taslağı ${date} için kuruldu.`,
    ads: 'Reklam sayfasına geç',
    whatsapp: 'WhatsApp’ta aç',
  },
  en: {
    card: 'Store product saved.',
    draft: (date: string) => `Pelora draft set for ${date}.`,
    ads: 'Go to the ads page',
    whatsapp: 'Open in WhatsApp',
  },
})

export function SnapResultNotes({
  result: { tarvik, pelora, ads, whatsapp },
}: {
  result: SnapApproveResult
}) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  // Holds a link only for a handoff whose address `safeHref` lets through. Otherwise it is falsy,
  // and no link is drawn.
  const adsPage = ads?.state === 'handoff' && safeHref(ads.url)

  // React calls the ref when this block is mounted, so the notes are brought into view as they
  // appear and not on each later render. The product's error is translated here, while the draft's
  // error is shown as it came.
  return (
    <div ref={bringIntoView} className="grid grid-cols-1 gap-2">
      {tarvik?.state === 'saved' && <Notice tone="done">{texts.card}</Notice>}
      {tarvik?.state === 'error' && (
        <Notice tone="failed">{translateServerMessage(tarvik.message, locale === 'en')}</Notice>
      )}
      {pelora?.state === 'draft' && (
        <Notice tone="done">
          {texts.draft(formatDayTime(pelora.at, locale, 'long'))} {pelora.note}
        </Notice>
      )}
      {pelora?.state === 'error' && <Notice tone="failed">{pelora.message}</Notice>}
      {adsPage && (
        <a className="ui-link py-2.5" href={adsPage}>
          {texts.ads}
        </a>
      )}
      {whatsapp?.state === 'link' && (
        <>
          <a className="ui-link py-2.5" href={safeHref(whatsapp.url)} target="_blank" rel="noreferrer">
            {texts.whatsapp}
          </a>
          <img src={qrImageSource(whatsapp.qr)} alt="WhatsApp QR" width={280} height={280} />
        </>
      )}
      {whatsapp?.state === 'empty' && <Notice>{whatsapp.message}</Notice>}
    </div>
  )
}
