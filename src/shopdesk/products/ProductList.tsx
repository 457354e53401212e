/*
 * Draws the product cards as rows that can be chosen, or an empty state when there are none. The
 * caller filters and orders the cards and holds the selection; a press only reports the card's id.
 * ProductRows picks between plain rows and the virtualized ones, and both end in CardRows, which
 * calls back for the content of each row and says which `tabIndex` its button gets.
 */
import { Link } from '@tanstack/react-router'
import { Check, Package } from 'lucide-react'
import { composerLink } from '#core/config/composer-link.ts'
import { defineTexts } from '#core/config/locale.ts'
import { BreakableName } from '#core/ui/BreakableName.tsx'
import { Button } from '#core/ui/Button.tsx'
import { lazyPart } from '#core/ui/lazy-part.tsx'
import { EmptyState } from '#core/ui/status/EmptyState.tsx'
import { State, type StateTone } from '#core/ui/status/State.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { CardRows, type CardRowsProps } from './CardRows.tsx'
import { CardThumbnail } from './CardThumbnail.tsx'
import { isLongList, MOST_CARDS } from './long-list.ts'
import { cardLabel, type ProductCard, type StockState, stockState } from './product-card.ts'
import './products.css'

/**
 * Imported on demand, so the virtualizer's code is not fetched for a shop whose list is short.
 */
const LongCardRows = lazyPart(async () => (await import('./LongCardRows.tsx')).LongCardRows)

const TEXTS = defineTexts({
  tr: {
    waiting: 'Onay bekliyor',
    refused: 'Müşterilere kapalı',
    states: { in: 'Stokta', low: 'Az kaldı', out: 'Tükendi', none: 'Stok takibi yok' },
    empty: 'Ürün yok',
    emptyBody: 'Katalog bağla veya ürün fotoğrafı ekle.',
    noneSuch: 'Hiçbir ürünün bu durumda değil.',
    connect: 'Katalog bağla',
    addPhoto: 'Fotoğraf ekle',
  },
  en: {
    waiting: 'Waiting for approval',
    refused: 'Hidden from customers',
    states: { in: 'In stock', low: 'Low', out: 'Sold out', none: 'Stock not tracked' },
    empty: 'No products',
    emptyBody: 'Connect a catalog or add a product photo.',
    noneSuch: 'None of your products is in this state.',
    connect: 'Connect a catalog',
    addPhoto: 'Add a photo',
  },
})

/**
 * Being a Record over StockState, it makes a new state fail the type check until it has a tone.
 */
const TONES: Record<StockState, StateTone> = { in: 'done', low: 'warning', out: 'failed', none: 'idle' }

interface ProductListProps {
  cards: ProductCard[]
  selectedId: string | undefined
  /**
   * Called for the row that is already chosen as well; nothing here takes a selection back.
   */
  onSelect: (id: string) => void
  /** The shop has no card at all, whatever the filter. */
  isFirst: boolean
}

export function ProductList({ cards, selectedId, onSelect, isFirst }: ProductListProps) {
  const texts = useTexts(TEXTS)
  // Two cases end here. A shop without any card is told how to get one and gets both buttons. If
  // only the filter leaves nothing, the text says so and there are no buttons, as the shop does
  // have cards.
  if (cards.length === 0)
    return (
      <EmptyState
        className="pt-6"
        icon={<Package />}
        title={texts.empty}
        body={isFirst ? texts.emptyBody : texts.noneSuch}
        action={
          isFirst && (
            <div className="flex flex-wrap gap-2">
              <Button asChild size="sm">
                <Link to="/otomasyon">{texts.connect}</Link>
              </Button>
              <Button asChild variant="outline" size="sm">
                <Link {...composerLink({ newCard: true })}>{texts.addPhoto}</Link>
              </Button>
            </div>
          )
        }
      />
    )

  // The stock pill is left out only for a card that is waiting or refused and has no stock. A
  // waiting card without stock shows just its waiting pill, one with stock shows both, and a card
  // that is neither waiting nor refused shows its stock state whatever `hasStock` says.
  return (
    <ProductRows cards={cards} chosenId={selectedId}>
      {(card, tabIndex) => (
        <button
          type="button"
          tabIndex={tabIndex}
          className="product-row"
          aria-pressed={card.id === selectedId}
          onClick={() => onSelect(card.id)}
        >
          <CardThumbnail photo={card.thumbnail || card.photo} />
          {card.id === selectedId && <Check className="product-tick" />}
          <span className="flex min-w-0 flex-1 flex-wrap items-center gap-x-2">
            <span translate="no" className="min-w-0 flex-[1_1_5rem] text-name wrap-anywhere">
              <BreakableName>{cardLabel(card)}</BreakableName>
            </span>{' '}
            {card.isWaiting && (
              <State pill tone="turn">
                {texts.waiting}
              </State>
            )}
            {card.isRefused && (
              <State pill tone="idle">
                {texts.refused}
              </State>
            )}
            {(!(card.isWaiting || card.isRefused) || card.hasStock) && (
              <State pill tone={TONES[stockState(card)]}>
                {texts.states[stockState(card)]}
              </State>
            )}
          </span>
        </button>
      )}
    </ProductRows>
  )
}

function ProductRows(props: CardRowsProps) {
  const { cards } = props
  // Without a virtualizer, CardRows draws every card it is given, so the cut at MOST_CARDS is what
  // bounds the number of rows here.
  const short = <CardRows {...props} cards={cards.slice(0, MOST_CARDS)} />
  if (!isLongList(cards)) return short
  return <LongCardRows {...props} beginning={short} />
}
