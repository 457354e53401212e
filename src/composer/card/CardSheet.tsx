/*
 * Lists the saved product cards and fills the draft from the one that is picked. The outer
 * component handles opening, closing and picking, while the inner one reads the cards, filters
 * them by the search and draws them through a virtualizer. Each row also links to the advertising
 * page with the card's id.
 */
import { useQuery } from '@tanstack/react-query'
import { useVirtualizer } from '@tanstack/react-virtual'
import { useState } from 'react'
import type { ToolSheetProps } from '#composer/tools/tool.ts'
import { ADS_HANDOFF_PATH } from '#core/config/family-links.ts'
import { defineTexts } from '#core/config/locale.ts'
import { BreakableName } from '#core/ui/BreakableName.tsx'
import { Button } from '#core/ui/Button.tsx'
import { Dialog } from '#core/ui/overlay/Dialog.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { CARD_ROWS, CardRows } from '#shopdesk/products/CardRows.tsx'
import { CardSearch } from '#shopdesk/products/CardSearch.tsx'
import { CardThumbnail } from '#shopdesk/products/CardThumbnail.tsx'
import { isLongList, searchCards } from '#shopdesk/products/long-list.ts'
import { cardLabel, type ProductCard } from '#shopdesk/products/product-card.ts'
import { productCardsQuery } from '#shopdesk/products/queries.ts'
import { factsLine } from './card-words.ts'
import { fillFromCard } from './fill-from-card.ts'

const TEXTS = defineTexts({
  tr: {
    title: 'Kayıtlı Ürün Kartları',
    description:
      'Daha önce kaydettiğin bir ürün kartını seçerek başlık, görsel ve açık alanları doldurabilirsin.',
    advertise: 'Reklam yap',
  },
  en: {
    title: 'Saved product cards',
    description:
      'Pick a product card you saved before to fill in the title, image and the fields that are on.',
    advertise: 'Advertise',
  },
})

export function CardSheet({ open, onClose }: ToolSheetProps) {
  const texts = useTexts(TEXTS)
  if (!open) return null

  // The sheet closes at once and the filling goes on without it, since the card's photo may still
  // have to be fetched. Nothing here waits for that promise.
  function pick(card: ProductCard) {
    onClose()
    void fillFromCard(card)
  }

  return (
    <Dialog title={texts.title} description={texts.description} onClose={onClose}>
      <CardChoices onPick={pick} />
    </Dialog>
  )
}

/**
 * This is a component of its own so that the query, the search and the virtualizer exist only
 * while the sheet is open. Closing it unmounts them, and the next opening starts with an empty
 * search.
 */
function CardChoices({ onPick }: { onPick: (card: ProductCard) => void }) {
  const texts = useTexts(TEXTS)
  // Until the cards have arrived, or if they cannot be read, the list is empty.
  const all = useQuery(productCardsQuery()).data ?? []
  const [search, setSearch] = useState('')
  // The virtualizer must count these filtered cards and not all of them, as its row indexes point
  // into this list.
  const cards = searchCards(all, search)
  // The scrolling element is kept in state and not in a ref: setting it causes another render, in
  // which the virtualizer finds the element. A ref would change without one.
  const [scroller, setScroller] = useState<HTMLElement | null>(null)
  // oxlint-disable-next-line react/incompatible-library -- it is read anew in each render and goes to nothing memoized
  const rows = useVirtualizer({ ...CARD_ROWS, count: cards.length, getScrollElement: () => scroller })

  // Whether the search field appears depends on all cards, not on those found; otherwise a narrow
  // search would remove the field it was typed in. The pick button and the link stand side by side
  // because a link may not be nested in a button.
  return (
    <>
      {isLongList(all) && <CardSearch search={search} onSearch={setSearch} found={cards.length} />}
      <div ref={setScroller} tabIndex={-1} className="relative max-h-80 overflow-y-auto border-t">
        <CardRows cards={cards} rows={rows}>
          {(card, tabIndex) => (
            <div className="flex flex-wrap items-center justify-end gap-x-3">
              <button
                type="button"
                tabIndex={tabIndex}
                className="ui-row min-h-[67px] min-w-0 flex-[1_1_10rem] -outline-offset-3"
                onClick={() => onPick(card)}
              >
                <CardThumbnail photo={card.thumbnail || card.photo} />
                <span className="min-w-0">
                  <span translate="no" className="block text-name wrap-anywhere">
                    <BreakableName>{cardLabel(card)}</BreakableName>
                  </span>{' '}
                  <span lang="tr" className="block text-smallest text-soft">
                    {factsLine(card)}
                  </span>
                </span>
              </button>
              <Button asChild variant="ghost" size="sm">
                <a tabIndex={tabIndex} href={`${ADS_HANDOFF_PATH}?urun=${encodeURIComponent(card.id)}`}>
                  {texts.advertise}
                  <span className="sr-only">: {cardLabel(card)}</span>
                </a>
              </Button>
            </div>
          )}
        </CardRows>
      </div>
    </>
  )
}
