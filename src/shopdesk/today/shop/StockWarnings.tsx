/*
 * Warns about sold-out products and about planned posts that were skipped for lack of stock.
 * StockWarnings picks heading, tone and button from the alerts, names the first products through
 * ProductName and lists the skipped posts through SkippedPosts, folding the later ones away.
 * Sold-out products take precedence: when there are any, they set the heading and bring the
 * button, and skipped posts alone make it a milder notice.
 */
import { Link } from '@tanstack/react-router'
import { Fragment } from 'react'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { cx } from '#core/ui/cx.ts'
import { ownDirection } from '#core/ui/own-direction.tsx'
import { Disclosure } from '#core/ui/page/Disclosure.tsx'
import { Photo } from '#core/ui/Photo.tsx'
import { State } from '#core/ui/status/State.tsx'
import { formatCount } from '#locale/numbers.ts'
import { useLocale, useTexts } from '#locale/use-locale.ts'
import { SOLD_OUT, type StockAlerts } from '#shopdesk/products/product-card.ts'

/**
 * Products named in the sentence before the rest become a count.
 */
const MOST_NAMED = 2
/**
 * Skipped posts shown openly. With five, three are listed and the other two go behind a disclosure
 * titled with that 2.
 */
const UNFOLDED = 3

const TEXTS = defineTexts({
  tr: {
    heading: 'Stok uyarıları',
    replan: 'Yeniden planlanacaklar',
    soldOut: 'Stok bitti: ',
    // Takes text rather than a number, because the count arrives already formatted for the locale.
    more: (count: string) => `ve ${count} ürün daha`,
    untitled: 'Paylaşım',
    older: (count: string) => `${count} gönderi daha`,
    skipped: ' — planlı paylaşım atlandı, stok yok. Stok girince yeniden planla.',
    isBack: ' — stok yokken atlandı. Stok geldi, yeniden planla.',
    update: 'Stoku güncelle',
    updateStore: "Stoku Otomasyon'dan güncelle",
    inStore: 'Stoku mağazanda güncelle.',
  },
  en: {
    heading: 'Stock alerts',
    replan: 'To be planned again',
    soldOut: 'Out of stock: ',
    more: (count) => `and ${count} more`,
    untitled: 'Post',
    older: (count) => `${count} more`,
    skipped: ' — scheduled post skipped, out of stock. Enter stock and plan it again.',
    isBack: ' — skipped while out of stock. It is back, so plan it again.',
    update: 'Update stock',
    updateStore: 'Update stock in Automation',
    inStore: 'Update it in your store.',
  },
})

/** On a phone the words hang under the counter; on a wide screen they stand on it, beside the photos. */
export function StockWarnings({
  alerts: { soldOut, correctable = [], canImport = true, skipped },
  photos,
}: {
  /**
   * correctable holds the cards whose stock can be changed here. When it is absent no product
   * counts as such, whereas an absent canImport counts as true.
   */
  alerts: StockAlerts
  photos: string[]
}) {
  const { locale } = useLocale()
  const texts = TEXTS[locale]
  // The same test sets the tone of the heading further down, failed or warning, so the two have to
  // change together.
  const heading = soldOut.length > 0 ? texts.heading : texts.replan
  // Five sold-out products leave 3. With a single one this is -1, which is why the link is tested
  // for more than zero.
  const more = soldOut.length - MOST_NAMED
  const hasPhotos = photos.length > 0
  // The way to update stock is chosen in steps. Any correctable card leads to the products page,
  // straight to that card if just one product is sold out and otherwise to the sold-out list. With
  // none correctable, canImport leads to the automation page, and without it a sentence points to
  // the store. Names are matched to cards by exact text, so a name without a match is shown
  // without a link.
  return (
    <section
      role="status"
      aria-label={heading}
      className={cx('mt-4 gap-6 lg:flex', hasPhotos && 'lg:counter-wide')}
    >
      {hasPhotos && (
        <div className="flex flex-none items-end gap-3.5 max-lg:counter-wide">
          {photos.map((photo) => (
            <Photo
              key={photo}
              src={photo}
              alt=""
              loading="eager"
              referrerPolicy="no-referrer"
              className="w-[96px] lg:w-[118px]"
            />
          ))}
        </div>
      )}
      <div className="flex min-w-0 flex-1 flex-wrap items-center gap-x-6 gap-y-3 pt-3 pb-4 lg:pt-0">
        <div className="min-w-0 flex-[1_1_20rem]">
          <h2>
            <State tone={soldOut.length > 0 ? 'failed' : 'warning'} className="text-small text-ink">
              {heading}
            </State>
          </h2>
          {soldOut.length > 0 && (
            <p className="text-decision wrap-anywhere">
              {texts.soldOut}
              {soldOut.slice(0, MOST_NAMED).map((name, place) => (
                <Fragment key={name}>
                  {place > 0 && ', '}
                  <ProductName name={name} cardId={correctable.find((card) => card.name === name)?.id} />
                </Fragment>
              ))}{' '}
              {more > 0 && (
                <Link to="/urunler" search={SOLD_OUT} className="ui-link">
                  {texts.more(formatCount(more, locale))}
                </Link>
              )}
            </p>
          )}
          {skipped.length > 0 && <SkippedPosts posts={skipped.slice(0, UNFOLDED)} />}
          {skipped.length > UNFOLDED && (
            <Disclosure title={texts.older(formatCount(skipped.length - UNFOLDED, locale))}>
              <SkippedPosts posts={skipped.slice(UNFOLDED)} />
            </Disclosure>
          )}
        </div>
        {soldOut.length > 0 &&
          (correctable.length > 0 || canImport ? (
            <Button asChild size="lg" className="max-sm:w-full">
              {correctable.length > 0 ? (
                <Link to="/urunler" search={soldOut.length === 1 ? { kart: correctable[0]!.id } : SOLD_OUT}>
                  {texts.update}
                </Link>
              ) : (
                <Link to="/otomasyon">{texts.updateStore}</Link>
              )}
            </Button>
          ) : (
            texts.inStore
          ))}
      </div>
    </section>
  )
}

/**
 * Used for both the open and the folded part, so it expects a list already cut. isBack changes the
 * advice: plan again now, or enter stock first.
 */
function SkippedPosts({ posts }: { posts: StockAlerts['skipped'] }) {
  const texts = useTexts(TEXTS)
  return (
    <ul className="mt-1 grid gap-1 text-small">
      {posts.map(({ id, productName, isBack }) => (
        <li key={id}>
          <Link to="/posts/$id" params={{ id }} className="ui-link">
            {productName || texts.untitled}
          </Link>
          {isBack ? texts.isBack : texts.skipped}
        </li>
      ))}
    </ul>
  )
}

/** Leads to the card's stock, unless a store counts it. */
function ProductName({ name, cardId }: { name: string; cardId: string | undefined }) {
  // Without a card id there is no card to open, so the name stays plain text. Both forms are
  // marked translate="no", as the name is the shop's own.
  if (!cardId) return <span translate="no">{ownDirection(name)}</span>
  return (
    <Link to="/urunler" search={{ kart: cardId }} translate="no" className="ui-link">
      {ownDirection(name)}
    </Link>
  )
}
