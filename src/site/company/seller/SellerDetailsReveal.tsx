/*
 * Swaps a tick box for the seller's lines in the reader's language. The tick starts the request,
 * and from then on one live region shows the loading text, the record or the reason for its
 * absence.
 */
import { useState } from 'react'
import { takeFocus } from '#core/browser/take-focus.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { LEGAL_MODAL_TEXTS, sellerLines } from '#locale/legal/legal-texts.ts'
import { useLocale } from '#locale/use-locale.ts'
import { SELLER_NOT_LOADED, useSellerDetails } from './use-seller-details.ts'

const TEXTS = defineTexts({
  tr: { reveal: 'Satıcı bilgilerini göster.', signedOut: 'Satıcı bilgileri giriş yaptığında gösterilir.' },
  en: {
    reveal: 'Show the seller details.',
    signedOut: 'The seller details are shown when you are signed in.',
  },
})

export function SellerDetailsReveal() {
  const { locale } = useLocale()
  const [isAsked, setAsked] = useState(false)
  const { seller, loading, failed } = useSellerDetails(isAsked)

  // `checked` can stay false: the first tick replaces the box with the result, and nothing here
  // leads back.
  if (!isAsked) {
    return (
      <Checkbox checked={false} onChange={setAsked}>
        {TEXTS[locale].reveal}
      </Checkbox>
    )
  }
  // Worked out even while loading, but shown only when loading has ended without a seller.
  const absent = failed ? SELLER_NOT_LOADED[locale] : TEXTS[locale].signedOut
  return (
    <div ref={takeFocus} tabIndex={-1} aria-live="polite" className="font-semibold outline-none">
      {seller ? (
        sellerLines(seller, locale).map(([label, value]) => <p key={label}>{value}</p>)
      ) : (
        <p>{loading ? LEGAL_MODAL_TEXTS[locale].loading : absent}</p>
      )}
    </div>
  )
}
