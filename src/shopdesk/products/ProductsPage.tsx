/*
 * Shows the shop's catalog with a stock filter, a search for long lists, the import and the dialog
 * for editing a card. One query feeds it all: its cards are put in order with the waiting ones
 * first, then filtered by stock state, then searched, and what remains goes to ProductList.
 * Filter, selection and search text are held here, whereas the card being edited is named by the
 * address, so a link can open the dialog and closing it means navigating.
 */
import { useQuery } from '@tanstack/react-query'
import { Link, useNavigate, useSearch } from '@tanstack/react-router'
import { useEffect } from 'react'
import { useLeftState } from '#core/browser/use-left-state.ts'
import { useMediaQuery } from '#core/browser/use-media-query.ts'
import { defineTexts } from '#core/config/locale.ts'
import { Loaded } from '#core/data/Loaded.tsx'
import { Button } from '#core/ui/Button.tsx'
import { cx } from '#core/ui/cx.ts'
import { FilterBar } from '#core/ui/form/FilterBar.tsx'
import { lazyDialog, lazyPart } from '#core/ui/lazy-part.tsx'
import { PageHeader } from '#core/ui/page/PageHeader.tsx'
import { RowsSkeleton } from '#core/ui/status/RowsSkeleton.tsx'
import { Skeleton } from '#core/ui/status/Skeleton.tsx'
import { useTexts } from '#locale/use-locale.ts'
import { AddProduct } from './AddProduct.tsx'
import { BulkCardsImport } from './BulkCardsImport.tsx'
import { isLongList, searchCards } from './long-list.ts'
import { type ProductCard, SOLD_OUT, stockState } from './product-card.ts'
import { ProductList } from './ProductList.tsx'
import { productCardsQuery } from './queries.ts'
import { ShareProductBar } from './ShareProductBar.tsx'

const TEXTS = defineTexts({
  tr: {
    title: 'Ürünler',
    sub: 'Katalogdaki ürün kartları.',
    filter: 'Stok durumu',
    all: 'Tümü',
    low: 'Az kalan',
    out: 'Tükenen',
    collection: 'Koleksiyon',
    failed: 'Liste yüklenemedi.',
    note: 'Katalog: kayıtlı ürün kartların. Koleksiyonlar Daha fazla menüsünde.',
  },
  en: {
    title: 'Products',
    sub: 'Product cards in your catalog.',
    filter: 'Stock',
    all: 'All',
    low: 'Low stock',
    out: 'Sold out',
    collection: 'Collection',
    failed: 'Could not load the list.',
    note: 'Catalog: your saved product cards. Collections live under More.',
  },
})

/**
 * These three are imported when first drawn, so a short catalog with no waiting cards and no open
 * dialog does without their code.
 */
const CardSearch = lazyPart(async () => (await import('./CardSearch.tsx')).CardSearch)
const WaitingCards = lazyPart(async () => (await import('./WaitingCards.tsx')).WaitingCards)
const EditCardDialog = lazyDialog(async () => (await import('./EditCardDialog.tsx')).EditCardDialog)

/**
 * Each value is also a key of TEXTS, and `low` and `out` are compared with the result of
 * `stockState`, so they have to be spelled as the states are.
 */
const FILTERS = ['all', 'low', 'out'] as const

/** Whoever shows them to the customers sees first which they are. */
const waitingFirst = (cards: ProductCard[]) => [
  ...cards.filter(({ isWaiting }) => isWaiting),
  ...cards.filter(({ isWaiting }) => !isWaiting),
]

export function ProductsPage() {
  const texts = useTexts(TEXTS)
  // The page stays open on the counter, while others sell.
  const cards = useQuery({ ...productCardsQuery(), refetchInterval: 60_000 })
  // Taken out because the effect below depends on it. The function stays the same between renders,
  // while the query's result object changes with its data and would set off another refetch each
  // time.
  const { refetch } = cards
  const navigate = useNavigate()
  const { stok, kart } = useSearch({ from: '/urunler' })
  const [filter, setFilter] = useLeftState<(typeof FILTERS)[number]>(
    'filter',
    stok === SOLD_OUT.stok ? 'out' : 'all',
  )
  const [selectedId, setSelectedId] = useLeftState<string | undefined>('selected', undefined)
  const [search, setSearch] = useLeftState('search', '')
  // Counts all cards, not the filtered ones, so the search field does not come and go as the
  // filter changes. ProductList judges the length anew for the cards it receives.
  const isLong = isLongList(cards.data ?? [])
  // Beside the list, the import comes before it, so that the Tab key leads from a chosen product to its actions.
  const importsFirst = useMediaQuery('(width >= 72rem)') || isLong
  // Undefined while the cards are loading, without `kart` in the address, or if no card has that
  // id. A card with `stockKeptBy` is left out as well, so a link to it opens no dialog.
  const edited = cards.data?.find(({ id, stockKeptBy }) => id === kart && !stockKeptBy)

  // Whoever changes a stock counts on from the one that stands there.
  useEffect(() => {
    // Runs when the page opens with a card in the address and when that card changes. With
    // `cancelRefetch` off, a fetch that is already under way is used instead of being cancelled
    // and started again.
    if (kart) void refetch({ cancelRefetch: false })
  }, [kart, refetch])

  // This column and the import carry keys because they swap places in the array when
  // `importsFirst` changes. React then moves them instead of building them anew, and the state
  // inside them, such as that of an import, survives a resized window.
  const list = (
    <div key="list" className="max-w-2xl min-w-0 grow-3 basis-md">
      <div className="flex flex-wrap items-center justify-between gap-x-4 border-b">
        <FilterBar
          label={texts.filter}
          options={FILTERS.map((value) => ({ value, label: texts[value] }))}
          value={filter}
          onChange={setFilter}
        />
        <Button asChild variant="ghost" size="sm">
          <Link to="/koleksiyonlar">{texts.collection}</Link>
        </Button>
      </div>
      <Loaded query={cards} failed={texts.failed} waiting={<RowsSkeleton />}>
        {(all) => {
          // Cards in the states `in` and `none` appear only under `all`, as they have no filter of
          // their own. Filtering keeps the order, so waiting cards stay in front.
          const listed = waitingFirst(all).filter((card) => filter === 'all' || stockState(card) === filter)
          // A search text can still be held when the list is no longer long. The field is not
          // drawn then, so applying the text would hide cards with no way to clear it.
          const found = isLong ? searchCards(listed, search) : listed
          // True only if the search is what left nothing. With 12 cards listed and none found,
          // CardSearch says so and the list is left out. With none listed, this is false and
          // ProductList shows its own empty state.
          const isNone = listed.length > 0 && found.length === 0
          return (
            <>
              {all.some(({ isWaiting }) => isWaiting) && <WaitingCards cards={all} fallback={null} />}
              {isLong && (
                <div className="my-3">
                  <CardSearch
                    search={search}
                    onSearch={setSearch}
                    found={found.length}
                    isNone={isNone}
                    fallback={<Skeleton className="h-11" />}
                  />
                </div>
              )}
              {!isNone && (
                <ProductList
                  cards={found}
                  selectedId={selectedId}
                  onSelect={setSelectedId}
                  isFirst={all.length === 0}
                />
              )}
            </>
          )
        }}
      </Loaded>
    </div>
  )
  // On a phone it stands under the list, which it would push down, but not under hundreds of products.
  const bulkImport = (
    <div
      key="import"
      // Beside the list, its heading stands on the line of the filters.
      className={cx(
        'grid max-w-md min-w-0 grow basis-72 grid-cols-1 gap-6 min-[72rem]:pt-2.5',
        cards.isPending && 'invisible',
      )}
    >
      <BulkCardsImport />
      <p className="text-smallest text-soft">{texts.note}</p>
    </div>
  )

  // The card for ShareProductBar is looked up among all cards, not the filtered ones, so it stays
  // when a filter or search hides its row. If the chosen card is gone from the data, the bar gets
  // undefined.
  return (
    <div className="page pt-3 pb-12">
      <PageHeader
        title={texts.title}
        sub={texts.sub}
        action={Boolean(cards.data?.length) && <AddProduct />}
        className={isLong ? 'mb-2 max-md:mb-5' : 'mb-2'}
      />
      {/* Where there is room, the import stands to the right of the list either way. */}
      <div
        className={cx(
          'flex flex-wrap items-start gap-x-18 gap-y-8',
          importsFirst && 'flex-row-reverse justify-end',
        )}
      >
        {importsFirst ? [bulkImport, list] : [list, bulkImport]}
      </div>
      {Boolean(cards.data?.length) && (
        <ShareProductBar card={cards.data?.find(({ id }) => id === selectedId)} />
      )}
      {edited && (
        <EditCardDialog
          key={edited.id}
          card={edited}
          // Without the card in the address, the same link opens it again.
          onClose={() => void navigate({ to: '/urunler', search: {}, replace: true, resetScroll: false })}
        />
      )}
    </div>
  )
}
