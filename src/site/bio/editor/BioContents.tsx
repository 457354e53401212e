import { Link } from '@tanstack/react-router'
import { defineTexts } from '#core/config/locale.ts'
import { useRight } from '#core/session/use-right.ts'
import { Avatar } from '#core/ui/Avatar.tsx'
import { ValueList, ValueRow } from '#core/ui/page/ValueList.tsx'
import { Notice } from '#core/ui/status/Notice.tsx'
import { useTexts } from '#locale/use-locale.ts'
import type { BioSettingsRead } from '#site/bio/bio-settings.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Sayfanda görünenler',
    photo: 'Fotoğraf',
    hasPhoto: 'var',
    photoNote: 'Hesabındaki ve profilindeki fotoğraf.',
    phone: 'Telefon',
    place: 'Adres',
    products: 'Ürün',
    productsNote: 'Tükenen ürünler görünmez.',
    change: 'Fotoğraf, telefon ve adresi profilde değiştir',
    lostPhone:
      'Kayıt olurken yazdığın telefon artık bu sayfada ve fotoğraflarının şeridinde görünmüyor. Müşterilerin görsün istiyorsan profilde “Telefon” alanına yaz.',
  },
  en: {
    title: 'What your page shows',
    photo: 'Photo',
    hasPhoto: 'shown',
    photoNote: 'The one of your account and profile.',
    phone: 'Phone',
    place: 'Address',
    products: 'Products',
    productsNote: 'Sold-out products are left out.',
    change: 'Change photo, phone and address in your profile',
    lostPhone:
      'The phone number you gave at sign-up no longer shows on this page or on the strip of your photos. To let customers see it, type it into “Telefon” in your profile.',
  },
})

/** Most of the page is filled in elsewhere, and the owner should not have to open it to know what strangers read. */
export function BioContents({
  avatar,
  phone,
  place,
  instagram,
  products,
  lostPhone,
}: NonNullable<BioSettingsRead['shown']> & Pick<BioSettingsRead, 'lostPhone'>) {
  const texts = useTexts(TEXTS)
  // What it says of an account and a profile is about the owner's.
  const isOwner = useRight('manage') !== 'no'
  return (
    <div className="border-t pt-4">
      {isOwner && lostPhone && (
        <Notice tone="warning" className="mb-4">
          {texts.lostPhone}
        </Notice>
      )}
      <h2 className="text-name">{texts.title}</h2>
      <ValueList className="wrap-anywhere">
        <ValueRow label={texts.photo} note={isOwner && texts.photoNote}>
          {avatar ? (
            <>
              <Avatar name="" photo={avatar} />
              <span className="sr-only">{texts.hasPhoto}</span>
            </>
          ) : (
            '—'
          )}
        </ValueRow>
        <ValueRow label={texts.phone} translate="no">
          {phone || '—'}
        </ValueRow>
        <ValueRow label={texts.place} translate="no">
          {place || '—'}
        </ValueRow>
        <ValueRow label="Instagram" translate="no">
          {instagram ? `@${instagram}` : '—'}
        </ValueRow>
        <ValueRow label={texts.products} note={texts.productsNote}>
          {products}
        </ValueRow>
      </ValueList>
      {isOwner && (
        <Link to="/profil" className="ui-link text-small">
          {texts.change}
        </Link>
      )}
    </div>
  )
}
