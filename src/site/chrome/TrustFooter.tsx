/*
 * Renders a small footer with the line on who runs the product and, unless links is false, the
 * legal links. The wording and the document paths follow the visitor's locale. The documents open
 * on the maker's site, while the contact link stays within this site's router.
 */
import { Link } from '@tanstack/react-router'
import { HOSTS, MAKER_SITE_ORIGIN } from '#core/config/hosts.ts'
import { defineTexts } from '#core/config/locale.ts'
import { useLocale } from '#locale/use-locale.ts'

/**
 * The maker's name stands between beforeMaker and afterMaker, at a different place in each
 * language, so both strings carry their own spaces and punctuation. The document paths are
 * appended to an origin and must start with a slash.
 */
const TEXTS = defineTexts({
  tr: {
    beforeMaker: 'Pelora, ',
    afterMaker: ' tarafından işletilir · ',
    region: 'Yasal bağlantılar',
    documents: [
      ['Satıcı bilgileri', '/yasal/satici-bilgileri'],
      ['Gizlilik', '/yasal/gizlilik'],
      ['Kullanım koşulları', '/yasal/kullanim-kosullari'],
    ],
    contact: 'İletişim',
  },
  en: {
    beforeMaker: 'Pelora is run by ',
    afterMaker: ' · ',
    region: 'Legal links',
    documents: [
      ['Seller information', '/en/legal/seller-information'],
      ['Privacy', '/en/legal/privacy'],
      ['Terms of use', '/en/legal/terms'],
    ],
    contact: 'Contact',
  },
})

/**
 * A tall row makes an easy touch target on small screens; from the md width it shrinks to suit a
 * pointer.
 */
const LINK = 'inline-flex min-h-11 items-center hover:underline md:min-h-6'

/** Says who runs the product. */
export function TrustFooter({ links = true }: { links?: boolean }) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  return (
    <footer className="mt-6 border-t pt-4 text-center text-smallest text-soft">
      <p>
        {texts.beforeMaker}
        <strong className="text-ink">Dovrel Works</strong>
        {texts.afterMaker}
        {HOSTS.pelora}
      </p>
      {links && (
        <nav aria-label={texts.region} className="mt-1 flex flex-wrap justify-center gap-x-4">
          {texts.documents.map(([name, path]) => (
            <a key={path} href={MAKER_SITE_ORIGIN + path} className={LINK}>
              {name}
            </a>
          ))}
          <Link to={locale === 'en' ? '/contact' : '/iletisim'} className={LINK}>
            {texts.contact}
          </Link>
        </nav>
      )}
    </footer>
  )
}
