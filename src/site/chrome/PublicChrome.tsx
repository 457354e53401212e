import { useLocale } from '#locale/use-locale.ts'
import { ProductSiteFooter } from './footer/ProductSiteFooter.tsx'
import { PublicHeader } from './header/PublicHeader.tsx'

export function PublicTop() {
  return <PublicHeader lang={useLocale().locale} />
}

export function PublicBottom() {
  return <ProductSiteFooter lang={useLocale().locale} />
}
