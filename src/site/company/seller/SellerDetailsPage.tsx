/*
 * Shows the seller's details in the settings, hidden until the reader ticks a box. The page holds
 * that tick and passes it to a SellerLines for each language shown, which loads the record through
 * useSellerDetails. Before the tick, or without a record, only the built-in trade name stands
 * there; the built-in email and the contact link are shown in every state.
 */
import { useState } from 'react'
import { defineTexts, type Locale } from '#core/config/locale.ts'
import { BUILT_IN_SELLER } from '#core/config/maker.ts'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { LegalSection } from '#core/ui/page/LegalSection.tsx'
import { LEGAL_MODAL_TEXTS } from '#locale/legal/legal-texts.ts'
import { useLocale } from '#locale/use-locale.ts'
import { ContactLink } from '#site/company/ContactLink.tsx'
import { SELLER_NOT_LOADED, useSellerDetails } from './use-seller-details.ts'

const SELLER_REVEAL_CONSENT = defineTexts({
  tr: 'Mesafeli satış ön bilgilendirmesi kapsamında satıcı bilgilerini görüntülemek istiyorum.',
  en: 'I want to view the seller details as part of the distance sales pre-information.',
})

const TEXTS = defineTexts({
  tr: {
    heading: 'Türkçe',
    seller: 'Satıcı',
    name: 'Satıcı (Vergiye Kayıtlı Ad Soyad)',
    tradeName: 'Ticari Unvan',
    tax: 'Vergi Dairesi ve VKN',
    address: 'Kayıtlı Adres',
    email: 'E-posta',
    signedOut: 'Yasal ad, vergi bilgileri ve adres giriş yaptığında gösterilir.',
    contact: { before: 'Soru ve yazılı istek için ', link: 'İletişim', after: ' formunu kullan.' },
  },
  en: {
    heading: 'English',
    seller: 'Seller',
    name: 'Seller (Tax-registered legal name)',
    tradeName: 'Trade Name',
    tax: 'Tax Office & ID',
    address: 'Registered Address',
    email: 'Email',
    signedOut: 'The legal name, tax details and address are shown once you are signed in.',
    contact: { before: 'For questions and written requests, use the ', link: 'contact form', after: '.' },
  },
})

/** For the settings' sheet: the public paths of the seller lead to the legal site. */
export function SellerDetailsPage() {
  const { locale } = useLocale()
  const [isAsked, setAsked] = useState(false)
  // A Turkish reader gets both languages, an English reader only English. The tick box is drawn
  // just in the section of the reader's own language, yet it reveals the details in both, since
  // the state lives here.
  const languages: Locale[] = locale === 'en' ? ['en'] : ['tr', 'en']

  return (
    <div>
      {languages.map((lang) => {
        const { heading, email, contact } = TEXTS[lang]
        return (
          <LegalSection key={lang} heading={heading} lang={lang}>
            {lang === locale && (
              <Checkbox className="text-ink" checked={isAsked} onChange={setAsked}>
                {SELLER_REVEAL_CONSENT[lang]}
              </Checkbox>
            )}
            <SellerLines lang={lang} isAsked={isAsked} />
            <SellerLine label={email} value={BUILT_IN_SELLER.email} />
            <p>
              {contact.before}
              <ContactLink>{contact.link}</ContactLink>
              {contact.after}
            </p>
          </LegalSection>
        )
      })}
    </div>
  )
}

function SellerLines({ lang, isAsked }: { lang: Locale; isAsked: boolean }) {
  const texts = TEXTS[lang]
  // With two sections on the page this runs twice, but both use the same query key, so TanStack
  // Query shares one request and one cached record between them.
  const { seller, loading, failed } = useSellerDetails(isAsked)
  // Must come before the check of `failed`, which is already true for a signed-in reader while the
  // request is still running.
  if (loading) return <p>{LEGAL_MODAL_TEXTS[lang].loading}</p>
  // `isAsked` is tested beside `seller` because a disabled query still returns its cached record:
  // without the test, taking the tick away would leave the details on screen. Once asked, a
  // missing record gives the load error to a signed-in reader and the sign-in hint to a guest
  // whose request went through.
  if (!isAsked || !seller) {
    return (
      <>
        <SellerLine label={texts.seller} value={BUILT_IN_SELLER.tradeName} />
        {isAsked && <p>{failed ? SELLER_NOT_LOADED[lang] : texts.signedOut}</p>}
      </>
    )
  }
  return (
    <>
      <SellerLine label={texts.name} value={seller.name} />
      <SellerLine label={texts.tradeName} value={seller.tradeName} />
      <SellerLine label={texts.tax} value={`${seller.taxOffice} · ${seller.vkn}`} />
      <SellerLine label={texts.address} value={seller.address} />
    </>
  )
}

function SellerLine({ label, value }: { label: string; value: string }) {
  return (
    <p>
      <b className="text-ink">{label}:</b> {value}
    </p>
  )
}
