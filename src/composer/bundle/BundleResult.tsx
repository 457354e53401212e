/*
 * Shows a finished bundle offer: its name, the reason for the combination, the offer line and the
 * suggested sales text. It only displays what it is given.
 */
import { defineTexts } from '#core/config/locale.ts'
import { Badge } from '#core/ui/status/Badge.tsx'
import { useLocale } from '#locale/use-locale.ts'
import { SuggestedCaption } from '#posts/script/SuggestedCaption.tsx'
import type { BundleOffer } from './bundle-offer.ts'

const TEXTS = defineTexts({
  tr: { label: 'KOMBİN FIRSATI', caption: 'Önerilen Satış Metni' },
  en: { label: 'BUNDLE DEAL', caption: 'Suggested sales text' },
})

/**
 * The discount comes in beside the offer, from the request that led to it. Its badge is worded in
 * Turkish in both languages, hence the lang attribute, while the headings follow the locale.
 */
export function BundleResult({ offer, discountPercent }: { offer: BundleOffer; discountPercent: number }) {
  const { locale } = useLocale()
  return (
    <>
      <section className="grid grid-cols-1 gap-2 border-t pt-3 wrap-anywhere">
        <p className="flex flex-wrap items-center justify-between gap-x-3 text-smallest font-semibold text-soft">
          {TEXTS[locale].label}
          <Badge lang="tr" variant="warning">
            %{discountPercent} İNDİRİM
          </Badge>
        </p>
        <h3 className="font-bold">{offer.bundleName}</h3>
        <p className="text-small">{offer.whyTogether}</p>
        <p className="text-small font-semibold">✨ {offer.bundleOffer}</p>
      </section>
      <SuggestedCaption title={TEXTS[locale].caption} text={offer} locale={locale} />
    </>
  )
}
