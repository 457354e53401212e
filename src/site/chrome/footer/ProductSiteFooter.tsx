/*
 * Chooses a public page's footer by desk and page language. The product's own English pages get a
 * footer of their own; all other cases use the family footer, with parts added to suit.
 */
import type { Locale } from '#core/config/locale.ts'
import { useDesk } from '#core/desk/use-desk.ts'
import { FamilyFooter } from './FamilyFooter.tsx'
import { POPULAR_LINKS_EN, PRODUCT_COLUMNS, PRODUCT_LINKS_EN } from './footer-links.ts'
import { FooterFrame } from './FooterFrame.tsx'
import { FooterInvitation } from './FooterInvitation.tsx'
import { FooterLinks } from './FooterLinks.tsx'
import { OtherLanguageLink } from './OtherLanguageLink.tsx'

/** `lang` is the language of the page. */
export function ProductSiteFooter({ lang = 'tr' }: { lang?: Locale }) {
  // The desk decides whether the product's columns are added, and English pages that get this far
  // lead with the desk's invitation. When lead is false, FamilyFooter leaves out its wrapper as
  // well.
  const desk = useDesk()
  const isEnglish = lang === 'en'
  if (desk === 'pelora' && isEnglish) return <EnglishFooter />
  return (
    <FamilyFooter
      lead={isEnglish && <FooterInvitation desk={desk} />}
      extra={desk === 'tarvik' ? [] : PRODUCT_COLUMNS}
      note={<OtherLanguageLink lang={lang} />}
    />
  )
}

/**
 * One column when narrow, then two with the invitation across both, then three in the ratio 3:4:3.
 */
function EnglishFooter() {
  return (
    <FooterFrame lang="en" note={<OtherLanguageLink lang="en" />}>
      <div className="grid grid-cols-1 gap-8 @xl:grid-cols-2 @4xl:grid-cols-[3fr_4fr_3fr] @4xl:gap-x-12">
        <div className="@xl:col-span-2 @4xl:col-span-1">
          <FooterInvitation desk="pelora" />
        </div>
        <nav aria-label="Popular guides and tools">
          <FooterLinks title="Popular guides & tools" links={POPULAR_LINKS_EN} />
        </nav>
        <nav aria-label="Footer">
          <FooterLinks title="Pelora" links={PRODUCT_LINKS_EN} room="many" />
        </nav>
      </div>
    </FooterFrame>
  )
}
