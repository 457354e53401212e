/*
 * Lists the legal pages under the sign-in form, with names and addresses in the visitor's
 * language.
 */
import { useLocale } from '#locale/use-locale.ts'
import { pathIn } from '#site/meta/paths.ts'

/**
 * Each href is the Turkish path, which pathIn turns into the one for the locale. It is also the
 * React key, so no two entries may share it. The tr and en keys must match the locale's values.
 */
const LINKS = [
  { tr: 'Satıcı bilgileri', en: 'Seller details', href: '/satici-bilgileri' },
  { tr: 'Hakkımızda', en: 'About', href: '/hakkimizda' },
  { tr: 'Gizlilik', en: 'Privacy', href: '/gizlilik' },
  { tr: 'İletişim', en: 'Contact', href: '/iletisim' },
  { tr: 'Koşullar', en: 'Terms', href: '/kosullar' },
  { tr: 'Mesafeli satış', en: 'Distance sales', href: '/yasal/mesafeli-satis' },
  { tr: 'Çerezler', en: 'Cookies', href: '/cerezler' },
  { tr: 'Veri silme', en: 'Data deletion', href: '/veri-silme' },
]

export function LegalLinks() {
  const { locale } = useLocale()
  return (
    <nav
      aria-label={locale === 'en' ? 'Legal links' : 'Yasal bağlantılar'}
      className="flex flex-wrap justify-center gap-x-4 text-smallest text-soft"
    >
      {LINKS.map((link) => (
        <a key={link.href} href={pathIn(locale, link.href)} className="py-1.5 hover:underline">
          {link[locale]}
        </a>
      ))}
    </nav>
  )
}
