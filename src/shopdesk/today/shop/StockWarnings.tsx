import { Link } from '@tanstack/react-router'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { cx } from '#core/ui/cx.ts'
import { Photo } from '#core/ui/Photo.tsx'
import { State } from '#core/ui/status/State.tsx'
import { useTexts } from '#locale/use-locale.ts'
import type { StockAlerts } from '#shopdesk/products/product-card.ts'

const TEXTS = defineTexts({
  tr: {
    heading: 'Stok uyarıları',
    soldOut: 'Stok bitti: ',
    untitled: 'Paylaşım',
    skipped: ' — planlı paylaşım atlandı, stok yok. Stok girince yeniden planla.',
    update: "Stoku Otomasyon'dan güncelle",
  },
  en: {
    heading: 'Stock alerts',
    soldOut: 'Out of stock: ',
    untitled: 'Post',
    skipped: ' — scheduled post skipped, out of stock. Enter stock and plan it again.',
    update: 'Update stock in Automation',
  },
})

/** On a phone the words hang under the counter; on a wide screen they stand on it, beside the photos. */
export function StockWarnings({
  alerts: { soldOut, skipped },
  photos,
}: {
  alerts: StockAlerts
  photos: string[]
}) {
  const texts = useTexts(TEXTS)
  const hasPhotos = photos.length > 0
  return (
    <section
      role="status"
      aria-label={texts.heading}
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
            <State tone="failed" className="text-small text-ink">
              {texts.heading}
            </State>
          </h2>
          {soldOut.length > 0 && (
            <p className="line-clamp-3 pb-0.5 text-decision wrap-anywhere">
              {texts.soldOut}
              <span translate="no">{soldOut.join(', ')}</span>
            </p>
          )}
          {skipped.length > 0 && (
            <ul className="mt-1 grid gap-1 text-small">
              {skipped.map(({ id, productName }) => (
                <li key={id}>
                  <Link to="/posts/$id" params={{ id }} className="ui-link">
                    {productName || texts.untitled}
                  </Link>
                  {texts.skipped}
                </li>
              ))}
            </ul>
          )}
        </div>
        <Button asChild size="lg" className="max-sm:w-full">
          <Link to="/otomasyon">{texts.update}</Link>
        </Button>
      </div>
    </section>
  )
}
