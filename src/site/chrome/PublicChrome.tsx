import { useLocale } from '#locale/use-locale.ts'
import { ProductSiteFooter } from './footer/ProductSiteFooter.tsx'
import { PublicHeader } from './header/PublicHeader.tsx'

/** What stands before a public page, or after it. */
export function PublicChrome({ side }: { side: 'top' | 'bottom' }) {
  const { locale } = useLocale()
  return side === 'top' ? <PublicHeader lang={locale} /> : <ProductSiteFooter lang={locale} />
}
