/*
 * Shows the shop's products in two columns, each leading to an order message on WhatsApp or else
 * to its page in the online store. BioProducts works out the link and reports the press, while
 * Product draws only photo, name and price. The words follow the visitor's locale, but the
 * language mark on a name follows the shop.
 */
import { defineTexts } from '#core/config/locale.ts'
import { BreakableName } from '#core/ui/BreakableName.tsx'
import { Photo } from '#core/ui/Photo.tsx'
import { formatMoney } from '#locale/numbers.ts'
import { useLocale } from '#locale/use-locale.ts'
import { type BioCard, type BioPageData, shopLang } from './bio-page.ts'
import { whatsappOrderLink, withRefSuffix } from './contact-links.ts'
import { sendBioClick } from './send-bio-click.ts'

const INTEREST = defineTexts({
  tr: (name: string) => `Merhaba, ${name} ile ilgileniyorum.`,
  en: (name: string) => `Hello, I'm interested in ${name}.`,
})

const OFF = defineTexts({
  tr: (percent: number) => `%${percent} indirimli`,
  en: (percent) => `${percent}% off`,
})

export function BioProducts({ page, refCode }: { page: BioPageData; refCode: string | null }) {
  const { locale } = useLocale()
  // Made from the whole page, since a name such as Abiye has no Turkish letter of its own and is
  // judged by the company it keeps.
  const langOf = shopLang(page)

  // A message comes before the store page. A number that gives no link yields an empty string, so
  // || moves on to storeUrl; with neither, the product is drawn without a link and no press is
  // reported.
  function linked(card: BioCard) {
    const product = <Product {...card} lang={langOf(card.name)} />
    const text = withRefSuffix(INTEREST[locale](card.name), refCode)
    const href = whatsappOrderLink(page.whatsapp, text) || card.storeUrl
    if (!href) return product
    return (
      <a
        href={href}
        target="_blank"
        rel="noopener noreferrer"
        className="block"
        onClick={() => sendBioClick(page.slug, 'card', card.id)}
      >
        {product}
      </a>
    )
  }

  // Percentage padding is measured on the width, so 50% less half the gap is one column: at 372px,
  // 186 - 6 = 180 = (372 - 12) / 2. A new gap must be changed here, in the grid and in Product's
  // margins together.
  return (
    <div className="relative">
      {/* The field goes on behind the first two photos, which are as high as a column is wide. */}
      <div className="absolute inset-x-0 top-0">
        <div className="field counter-wide pt-[calc(50%-6px)]" />
      </div>
      <ul className="relative grid grid-cols-2 gap-x-[12px] gap-y-6">
        {page.cards.map((card) => (
          <li key={card.id} className="group">
            {linked(card)}
          </li>
        ))}
      </ul>
    </div>
  )
}

/**
 * With a known sum the line names what is to be paid: a price of 85, 50% off and a sum of 42.5
 * give "42.50 TL, 50% off". Without it the full price stands beside a bare "%50". A null price
 * leaves out the whole line.
 */
function Product({ name, photo, price, discount, sum, lang }: BioCard & { lang: 'tr' | undefined }) {
  const { locale } = useLocale()
  return (
    <>
      {/* The counter crosses the gap between the two columns. */}
      <div
        aria-hidden
        className="counter group-odd:group-not-last:-me-[12px] group-odd:group-not-last:pe-[12px]"
      >
        {/* Another site's picture must not learn the tagged address by which the visitor came. */}
        <Photo src={photo} alt={name} referrerPolicy="no-referrer" className="aspect-square" />
      </div>
      <p translate="no" lang={lang} className="mt-2 text-name wrap-anywhere">
        <BreakableName>{name}</BreakableName>
      </p>
      {price !== null && (
        <p className="mt-0.5 text-small tabular-nums">
          <span translate="no">{formatMoney(sum ?? price, locale)}</span>
          {discount ? (
            <>
              {sum ? ', ' : ' · '}
              <b className="whitespace-nowrap">{sum ? OFF[locale](discount) : `%${discount}`}</b>
            </>
          ) : null}
        </p>
      )}
    </>
  )
}
