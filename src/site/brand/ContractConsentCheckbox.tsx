/*
 * Renders the consent checkbox with links to the three documents it covers. It keeps no state: the
 * parent owns checked and must update it in onChange.
 */
import type { Locale } from '#core/config/locale.ts'
import { Checkbox } from '#core/ui/form/Checkbox.tsx'
import { pathIn } from '#site/meta/paths.ts'

/**
 * Both languages start from these paths, and pathIn turns each into the address for the locale.
 */
const SELLER = '/satici-bilgileri'
const PRE_INFORMATION = '/yasal/on-bilgilendirme'
const DISTANCE_SALES = '/yasal/mesafeli-satis'

interface ContractConsentCheckboxProps {
  checked: boolean
  onChange: (checked: boolean) => void
  locale?: Locale
}

export function ContractConsentCheckbox({ checked, onChange, locale = 'tr' }: ContractConsentCheckboxProps) {
  const link = (path: string, name: string) => (
    <a href={pathIn(locale, path)} className="ui-link">
      {name}
    </a>
  )

  // Each language has its whole sentence, because Turkish puts the verb last and the document
  // names carry case endings, so the parts can't be swapped one by one.
  return (
    <Checkbox checked={checked} onChange={onChange} className="text-small">
      {locale === 'en' ? (
        <>
          I have read and accept the {link(SELLER, 'seller details')}, the{' '}
          {link(PRE_INFORMATION, 'pre-information form')}, and the{' '}
          {link(DISTANCE_SALES, 'distance sales contract')}.
        </>
      ) : (
        <>
          {link(SELLER, 'Satıcı bilgilerini')}, {link(PRE_INFORMATION, 'Ön Bilgilendirme Formunu')} ve{' '}
          {link(DISTANCE_SALES, 'Mesafeli Satış Sözleşmesini')} okudum, onaylıyorum
        </>
      )}
    </Checkbox>
  )
}
