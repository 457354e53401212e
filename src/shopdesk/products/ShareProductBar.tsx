/*
 * Draws the bar for the selected product card into the shell's footer slot, through a portal. With
 * a card, the main button links to the composer and hands over the card's name and id; without
 * one, the same button stands there disabled. Beside it comes either a line naming the store that
 * counts the stock or a link to edit the card, never both, as stockKeptBy decides between them.
 */
import { Link } from '@tanstack/react-router'
import { createPortal } from 'react-dom'
import { composerLink } from '#core/config/composer-link.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Button } from '#core/ui/Button.tsx'
import { useShellFooterSlot } from '#core/ui/page/shell-footer-slot.ts'
import { useTexts } from '#locale/use-locale.ts'
import type { ProductCard } from './product-card.ts'

const TEXTS = defineTexts({
  tr: {
    share: 'Seçili ürünü paylaş',
    edit: 'Kartı düzenle',
    kept: (store: string) => `Stoku ${store} sayıyor.`,
  },
  en: {
    share: 'Share selected product',
    edit: 'Edit card',
    kept: (store: string) => `${store} counts its stock.`,
  },
})

export function ShareProductBar({ card }: { card: ProductCard | undefined }) {
  const texts = useTexts(TEXTS)
  const slot = useShellFooterSlot()
  // A portal needs an element to draw into. The return stands below both hooks, so that their
  // order stays the same whether or not there is a slot.
  if (!slot) return null

  // The edit link sets only kart in the address: replace adds no step to the history, and
  // resetScroll={false} leaves the list where it was scrolled.
  return createPortal(
    <section aria-label={texts.share} className="ui-bottom-bar field">
      <div className="page flex flex-wrap items-center gap-x-3 gap-y-2 max-md:*:grow">
        {card ? (
          <Button asChild className="max-md:px-3 md:min-w-72">
            <Link {...composerLink({ product: card.name, card: card.id })}>{texts.share}</Link>
          </Button>
        ) : (
          <Button disabled className="max-md:px-3 md:min-w-72">
            {texts.share}
          </Button>
        )}
        {card?.stockKeptBy && <p className="text-small">{texts.kept(card.stockKeptBy)}</p>}
        {card && !card.stockKeptBy && (
          <Button asChild variant="outline" className="max-md:px-3">
            <Link to="/urunler" search={{ kart: card.id }} replace resetScroll={false}>
              {texts.edit}
            </Link>
          </Button>
        )}
      </div>
    </section>,
    slot,
  )
}
